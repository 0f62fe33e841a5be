using Quorvik.Module;

namespace Tamsel;

/// <summary>The open book. A tap closes it; in the book of the seven demons a swipe or a tap on its corner turns the page, and under it lies half the map.</summary>
public sealed class Level182Book : SceneComponent
{
    private const int SevenBook = 1;
    private const int TubeBook = 2;
    private const int StrategyBook = 3;
    private const int RecipeBook = 4;

    /// <summary>The finger's way for a whole page, in units.</summary>
    private const float flipLen = 10;
    private const float pageHideDetectLen = 0.5f;

    /// <summary>A page that is so near to the other side falls the rest of the way.</summary>
    private const float pagingDetectScale = 0.25f;
    private const float TurningTime = 0.25f;

    public SceneObject pageTube = null!;
    public SceneObject pageRecipe = null!;
    public SceneObject pageStrategy = null!;

    /// <summary>The first one turns.</summary>
    public List<SceneObject> sevenPages = [];
    public BoxCollider col = null!;
    public BoxCollider mapCol = null!;

    /// <summary>The turned-up corner of the page that turns.</summary>
    public BoxCollider cornerCol = null!;
    public Level182Desk desk = null!;
    public SceneObject orbLightIdle = null!;
    public SceneObject orbLightActive = null!;

    private Vector3 touchStartPos;
    private bool isSevenBookTouching;
    private float startScaleX;
    private int id;
    private float touchMoveLen;
    private bool isTouched;
    private int currentPageIndex;
    private float pagingScale;
    private bool forceReleased;
    private int openingFrame;

    public bool IsMapAquired { get; private set; }

    public void Show(int id)
    {
        this.id = id;
        sevenPages.ForEach(page => page.Active = id == SevenBook);
        (pageTube.Active, pageStrategy.Active, pageRecipe.Active) = (id == TubeBook, id == StrategyBook, id == RecipeBook);
        SetPage(1);
        (currentPageIndex, isTouched, isSevenBookTouching, openingFrame) = (0, false, false, World.FrameCount);
        Object.Active = true;
        GameController.Instance.SoundAndVibration("Select2", Vibration.Mode.Peek);
    }

    public void Hide()
    {
        if (desk.level.disableInput)
        {
            return;
        }

        Object.Active = false;
        SoundManager.Instance.PlaySE("Close");
    }

    public void AquireMap()
    {
        (mapCol.Object.Active, IsMapAquired) = (false, true);
        GameController.Instance.SoundAndVibration("Solved2", Vibration.Mode.Pop);
        desk.ShowSecondMap();
        (orbLightActive.Active, orbLightIdle.Active) = (true, false);
        desk.level.Announce("MapTaken");
    }

    protected override void FrameStep()
    {
        InputManager input = InputManager.Instance;
        if (desk.level.disableInput || World.FrameCount == openingFrame)
        {
            // A touch that began before the book was open, or that a dialog broke off, is forgotten.
            isSevenBookTouching = isTouched = false;
        }
        else if (input.State == InputManager.TouchState.Down && !input.IsPointerOverUIObject())
        {
            Press(input.WorldTouchPosition);
        }
        else if (input.State == InputManager.TouchState.Up)
        {
            Release();
        }
        else if (isSevenBookTouching && !forceReleased)
        {
            Swipe(input.WorldTouchPosition.X - touchStartPos.X);
        }
    }

    private void Press(Vector3 point)
    {
        isTouched = true;
        if (id == SevenBook && col.Bounds.Contains(point))
        {
            (touchStartPos, isSevenBookTouching, touchMoveLen, startScaleX) = (point, true, 0, pagingScale);
            forceReleased = !IsMapAquired && currentPageIndex == 1 && mapCol.Bounds.Contains(point);
            if (forceReleased)
            {
                AquireMap();
            }
        }
    }

    private void Release()
    {
        bool isTap = isTouched && (!isSevenBookTouching || (!forceReleased && touchMoveLen <= pageHideDetectLen));
        if (isTap && isSevenBookTouching && currentPageIndex == 0 && cornerCol.Bounds.Contains(touchStartPos))
        {
            StartRoutine(CoTurn());
        }
        else if (isTap)
        {
            Hide();
        }

        isSevenBookTouching = isTouched = false;
    }

    private IEnumerator CoTurn()
    {
        desk.level.SetInputState(false);
        SoundManager.Instance.PlaySE("Rub");
        float start = pagingScale;
        yield return GameController.Instance.CoTimeAction(TurningTime, t => SetPage(start * MathF.Max(1 - t, 0)));
        currentPageIndex = 1;
        yield return 0.3f; // the second click of a double one would shut the book
        desk.level.SetInputState(true);
    }

    private void Swipe(float way)
    {
        touchMoveLen += MathF.Abs(way);
        SetPage(Math.Clamp(startScaleX + (way / flipLen), 0, 1));
        bool isTurned = currentPageIndex == 1;
        if (isTurned ? pagingScale >= 1 - pagingDetectScale : pagingScale <= pagingDetectScale)
        {
            SetPage(isTurned ? 1 : 0);
            (currentPageIndex, forceReleased) = (isTurned ? 0 : 1, true);
            SoundManager.Instance.PlaySE("Rub");
        }
    }

    private void SetPage(float scale) => (pagingScale, sevenPages[0].Transform.LocalScale) = (scale, new Vector3(scale, 1, 1));
}
