namespace Quorvik.UI;

/// <summary>Has a scroll view show one page at a time. It is turned by a drag, a flick, the wheel or a button, and three pages are
/// enough for any number: whoever leaves on one side comes back on the other.</summary>
public sealed class PagingScrollViewController : SceneComponent, IDragHandler
{
    /// <summary>The pattern of a page.</summary>
    public SceneObject? scrollContent;

    private const int MostContents = 3;
    private const float SnapFrames = 0.3f * World.FramesPerSecond;
    private const float FlickPixels = 4;

    private readonly List<SceneObject> scrollContents = [];
    private Vector2 viewSize;
    private int prevPageIndex;
    private bool isDragging;
    private int? snapStart;
    private float initialPosition;

    /// <summary>Fills a page with what it shall show. Pages count from 0.</summary>
    public Action<SceneObject, int>? SetPageAction { get; set; }

    /// <summary>Hears of every page that is turned to.</summary>
    public Action<int>? PageChangedAction { get; set; }

    public int NumPage { get; private set; }

    public IReadOnlyList<SceneObject> ContentsAll => scrollContents;

    private ScrollView scrollRect => Get<ScrollView>()!;

    private Area Content => scrollRect.Content!.Transform.Area;

    private float Position
    {
        get => Content.AnchoredPosition.X;
        set => Content.AnchoredPosition = new Vector2(value, 0);
    }

    /// <summary>The page that covers most of the view.</summary>
    private int PageInView => (int)MathF.Round(Position / -viewSize.X);

    public void Init(int numPage)
    {
        NumPage = numPage;
        (scrollRect.Horizontal, scrollRect.Vertical, scrollRect.Inertia) = (true, false, false);
        scrollContent!.Active = false;
        while (scrollContents.Count < Math.Min(numPage, MostContents))
        {
            scrollContents.Add(scrollContent.Clone(scrollRect.Content!));
        }

        Fit();
    }

    public void Refresh() => Refresh(Page());

    /// <summary>Shows a page at once. Here they count from 1.</summary>
    public void Refresh(int page)
    {
        prevPageIndex = Math.Max(page - 1, 0);
        OnPageChanged(prevPageIndex);
        snapStart = null;
        Position = -viewSize.X * prevPageIndex;
    }

    public int Page() => prevPageIndex + 1;

    /// <summary>Turns so many pages on, or back, unless there is none or a finger holds the view.</summary>
    public void StartAutoPaging(int dir)
    {
        int page = PageInView + dir;
        if (!isDragging && page >= 0 && page < NumPage)
        {
            TurnTo(page);
        }
    }

    void IDragHandler.OnBeginDrag(PointerEvent touch) => (isDragging, snapStart) = (true, null);

    void IDragHandler.OnEndDrag(PointerEvent touch)
    {
        isDragging = false;
        int page = PageInView;
        if (page == prevPageIndex && MathF.Abs(touch.Delta.X) >= FlickPixels)
        {
            page -= Math.Sign(touch.Delta.X);
        }

        TurnTo(Math.Max(0, Math.Min(page, NumPage - 1)));
    }

    protected override void FrameStep()
    {
        if (viewSize != Transform.Area.Size)
        {
            Fit();
        }

        if (scrollRect.Speed.X != 0 && !isDragging)
        {
            StartAutoPaging(-Math.Sign(scrollRect.Speed.X)); // somebody turns the wheel
            scrollRect.Speed = Vector2.Zero;
        }
    }

    protected override void LateFrameStep()
    {
        if (snapStart is { } start)
        {
            float time = MathF.Min((World.FrameCount - start) / SnapFrames, 1);
            float way = ((((-1.7f * time) + 2.4f) * time) + 0.3f) * time;
            Position = float.Lerp(initialPosition, -viewSize.X * prevPageIndex, way);
            snapStart = time < 1 ? start : null;
        }
    }

    /// <summary>Makes every page as wide as the view.</summary>
    private void Fit()
    {
        viewSize = Transform.Area.Size;
        Content.AnchorMin = Content.AnchorMax = Content.Pivot = new Vector2(0, 0.5f);
        Content.SizeDelta = viewSize * new Vector2(NumPage, 1);
        Position = -viewSize.X * prevPageIndex;
        for (int i = 0; i < scrollContents.Count; i++)
        {
            Place(scrollContents[i], Math.Max(prevPageIndex - 1, 0) + i);
        }
    }

    private void Place(SceneObject content, int page)
    {
        Area area = content.Transform.Area;
        area.AnchorMin = area.AnchorMax = new Vector2(0, 0.5f);
        area.AnchoredPosition = new Vector2((page + 0.5f) * viewSize.X, 0);
    }

    private void TurnTo(int page)
    {
        if (page != prevPageIndex)
        {
            OnPageChanged(page);
        }

        prevPageIndex = page;
        (snapStart, initialPosition) = (World.FrameCount, Position);
    }

    /// <summary>Puts the pages before, at and after this one in their places.</summary>
    private void OnPageChanged(int pageIdx)
    {
        int first = Math.Max(pageIdx - 1, 0);
        for (int i = 0; i < scrollContents.Count; i++)
        {
            int page = first + i;
            scrollContents[i].Active = page < NumPage;
            if (page < NumPage)
            {
                Place(scrollContents[i], page);
                SetPageAction?.Invoke(scrollContents[i], page);
            }
        }

        PageChangedAction?.Invoke(pageIdx);
    }
}
