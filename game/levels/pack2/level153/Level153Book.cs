using Quorvik.Module;

namespace Tamsel;

/// <summary>The open book. A tap closes it; the pages of Simon's story are turned by dragging or by a tap on their corner, and under the last one lies the key.</summary>
public sealed class Level153Book : SceneComponent
{
    private const int SimonBook = 1;
    private const int FishBook = 2;
    private const int RecipeBook = 3;

    /// <summary>The finger's way for a whole page, in units.</summary>
    private const float flipLen = 10;
    private const float keyCatchScale = 0.14f;
    private const float pageHideDetectLen = 0.2f;
    private const float pagingDetectScale = 0.2f;
    private const float TurningTime = 0.25f;

    public SceneObject pageFish = null!;
    public SceneObject pageRecipe = null!;

    /// <summary>From front to back. The last one holds the key and is never turned.</summary>
    public List<SceneObject> simonPages = [];
    public BoxCollider col = null!;
    public BoxCollider keyCol = null!;
    public Level153Princess princess = null!;
    public List<Level153Shelf> shelves = [];
    public BoxCollider fishCol = null!;

    /// <summary>The turned-up corner of each page but the last. A tap there turns the page.</summary>
    public BoxCollider cornerCol = null!;

    private Vector2 touchStartPos;
    private bool isSimonBookTouching;
    private float startScaleX;
    private int id;
    private float touchMoveLen;
    private bool isTouched;
    private int currentPageIndex;
    private float pagingScale;
    private bool isFishTouched;
    private bool isCornerTouched;
    private int openingFrame;

    public bool IsKeyAquired { get; private set; }

    private int LastTurnedPage => simonPages.Count - 2;

    private int OpenPage => pagingScale > 0 ? currentPageIndex : currentPageIndex + 1;

    public void Show(int id)
    {
        this.id = id;
        (pageFish.Active, pageRecipe.Active) = (id == FishBook, id == RecipeBook);
        for (int i = simonPages.Count - 1; i >= 0; i--)
        {
            simonPages[i].Active = id == SimonBook;
            SetPage(i, 1);
        }

        Object.Active = true;
        (isTouched, isSimonBookTouching, openingFrame) = (false, false, World.FrameCount);
        GameController.Instance.SoundAndVibration("Select2", Vibration.Mode.Peek);
        shelves.ForEach(shelf => shelf.IsDisactive = true);
    }

    public void Hide()
    {
        if (GameController.Instance.level.disableInput)
        {
            return;
        }

        Object.Active = false;
        SoundManager.Instance.PlaySE("Close");
        shelves.ForEach(shelf => shelf.IsDisactive = false);
    }

    public void AquireKey()
    {
        keyCol.Object.Active = false;
        IsKeyAquired = true;
        GameController.Instance.SoundAndVibration("Solved2", Vibration.Mode.Pop);
        princess.GetKey();
    }

    protected override void FrameStep()
    {
        // Neither the tap that opened the book nor a touch that a dialog has interrupted counts.
        if (GameController.Instance.level.disableInput || World.FrameCount == openingFrame)
        {
            isTouched = isSimonBookTouching = false;
            return;
        }

        InputManager input = InputManager.Instance;
        if (input.State == InputManager.TouchState.Down && !input.IsPointerOverUIObject())
        {
            Press(input.WorldTouchPosition);
        }
        else if (input.State == InputManager.TouchState.Up)
        {
            Release();
        }

        if (isSimonBookTouching)
        {
            float way = input.WorldTouchPosition.X - touchStartPos.X;
            touchMoveLen += MathF.Abs(way);
            SetPage(currentPageIndex, Math.Clamp(startScaleX + (way / flipLen), 0, 1));
        }
    }

    private void Press(Vector3 point)
    {
        isFishTouched = id == FishBook && GameController.Instance.level.IsStarMode && fishCol.Bounds.Contains(point);
        isCornerTouched = id == SimonBook && cornerCol.Bounds.Contains(point);
        if (id == SimonBook && col.Bounds.Contains(point))
        {
            (touchStartPos, isSimonBookTouching, touchMoveLen) = (new Vector2(point.X, point.Y), true, 0);
            TakePage();
            startScaleX = pagingScale;
            if (!IsKeyAquired && pagingScale <= keyCatchScale && currentPageIndex == LastTurnedPage && keyCol.Bounds.Contains(point))
            {
                AquireKey();
                return;
            }
        }

        isTouched = true;
    }

    /// <summary>After a page that is nearly turned the finger takes the next one; before a page that is nearly flat, the one before it.</summary>
    private void TakePage()
    {
        if (pagingScale <= pagingDetectScale && currentPageIndex < LastTurnedPage)
        {
            SetPage(currentPageIndex, 0);
            SetPage(currentPageIndex + 1, 1);
        }
        else if (pagingScale >= 1 - pagingDetectScale && currentPageIndex > 0)
        {
            SetPage(currentPageIndex, 1);
            SetPage(currentPageIndex - 1, 0);
        }
    }

    private void Release()
    {
        bool isTap = isSimonBookTouching ? pagingScale is <= 0 or >= 1 && touchMoveLen <= pageHideDetectLen : !isFishTouched;
        if (isTouched && isTap && isCornerTouched && OpenPage <= LastTurnedPage)
        {
            StartRoutine(CoTurn(OpenPage));
        }
        else if (isTouched && isTap)
        {
            Hide();
        }
        else if (isSimonBookTouching && pagingScale != startScaleX)
        {
            // A page that is nearly turned falls the rest of the way.
            SetPage(currentPageIndex, pagingScale <= pagingDetectScale ? 0 : pagingScale);
            SoundManager.Instance.PlaySE("Page");
        }

        isTouched = isSimonBookTouching = false;
    }

    private IEnumerator CoTurn(int index)
    {
        GameController.Instance.level.SetInputState(false);
        SoundManager.Instance.PlaySE("Page");
        yield return GameController.Instance.CoTimeAction(TurningTime, t => SetPage(index, MathF.Max(1 - t, 0)));
        GameController.Instance.level.SetInputState(true);
    }

    private void SetPage(int index, float scale)
    {
        (currentPageIndex, pagingScale) = (index, scale);
        simonPages[index].Transform.LocalScale = new Vector3(scale, 1, 1);
    }
}
