using Tamsel.Data;

namespace Tamsel;

/// <summary>The painted world of a season: a pile of paper hills, with a road that winds up through them and all the stages on it. It is
/// laid out from the tables whenever the map opens. Of the hills, only those are there that can be seen.</summary>
public sealed partial class Landscape : SceneComponent
{
    public const float Width = 720;

    public int firstChapter;
    public int lastChapter;

    /// <summary>How far above the last road the map ends.</summary>
    public float skyHeight;

    /// <summary>Holds everything, and lies on whole pixels while the map glides: so it is sharp, and drawn faster.</summary>
    public SceneObject ground = null!;

    /// <summary>What the hills are hung up in, what stands on them, and what is above them.</summary>
    public SceneObject hills = null!;
    public SceneObject signs = null!;
    public SceneObject sky = null!;

    private const int StagesInRow = 3;

    /// <summary>The hills behind the last road, up to the clouds.</summary>
    private const int BareHills = 3;

    /// <summary>How much of a row is painted above and below its road.</summary>
    private const float Above = 420;
    private const float Below = 290;
    private const float CloudHeight = 1300;
    private const float PostHeight = 130;

    /// <summary>How far from the lower edge of the screen the hills are made ready to be seen.</summary>
    private const float Ahead = 3600;

    /// <summary>What is strewn over the first and every second hill of a chapter, and over the others: the first or the second of its
    /// things, where, and how large.</summary>
    private static readonly (int Thing, float X, float Size)[] OddHill = [(0, 250, 1), (1, 330, 0.8f), (0, 540, 0.8f)];
    private static readonly (int Thing, float X, float Size)[] EvenHill = [(0, 190, 0.9f), (1, 430, 0.9f), (1, 500, 1)];

    private readonly List<MapRow> rows = [];
    private readonly List<SideWay> sideWays = [];

    /// <summary>The borders and the tales; the stages look after themselves.</summary>
    private readonly List<SceneObject> posts = [];

    private float preparedAt = float.MinValue;

    protected override void CreateStep()
    {
        LayOut();
        Transform.Area.SizeDelta = new Vector2(Width, rows[^(BareHills + 1)].Road + skyHeight);
        FindSideWays();
        for (int i = rows.Count - 1; i >= 0; i--)
        {
            Paint(rows[i]);
        }

        PutUpBorders();
        PutUpStages();
        PutUpTales();
    }

    protected override void LateFrameStep()
    {
        float bottom = -Transform.LocalPosition.Y / Transform.LocalScale.Y;
        float top = bottom + (Canvas.Height / Transform.LocalScale.Y);
        float pixel = Transform.Position.Y;
        ground.Transform.LocalPosition = new Vector3(0, (MathF.Round(pixel) - pixel) / Transform.Scale.Y, 0);
        foreach (MapRow row in rows)
        {
            row.Hill!.Active = row.Road + Above > bottom && row.Road - Below < top;
        }

        foreach (SceneObject post in posts)
        {
            float y = post.Transform.LocalPosition.Y;
            post.Active = y + PostHeight > bottom && y - PostHeight < top;
        }

        sky.Active = top > Transform.Area.Size.Y - CloudHeight;
        if (World.IsSeen && MathF.Abs(bottom - preparedAt) > Ahead / 3)
        {
            preparedAt = bottom;
            PrepareHills();
        }
    }

    /// <summary>Whoever scrolls does not wait until the hills are drawn. The nearest come first.</summary>
    private void PrepareHills() => World.Content.Prepare([.. rows
        .Where(row => MathF.Abs(row.Road - preparedAt) < Ahead).OrderBy(row => MathF.Abs(row.Road - preparedAt))
        .SelectMany(row => row.Hill!.GetAllBelow<Image>(hiddenToo: true))
        .Select(image => (image.Sprite!, image.Transform.LocalScale.Y)).Distinct()]);

    /// <summary>Puts something at a place that counts from the lower left corner of the map.</summary>
    private static void Place(SceneObject thing, float x, float y)
    {
        Area area = thing.Transform.Area;
        (area.AnchorMin, area.AnchorMax, area.AnchoredPosition) = (Vector2.Zero, Vector2.Zero, new Vector2(x, y));
    }

    private static void Draw(SceneObject parent, string picture, float x, float y, float size = 1, bool isMirrored = false)
    {
        SceneObject thing = new(picture, parent);
        Place(thing, x, y);
        thing.Transform.LocalScale = new Vector3(isMirrored ? -size : size, size, 1);
        thing.Add<Image>().Sprite = ResourceManager.LoadSprite(picture);
    }

    /// <summary>Each chapter begins a new row.</summary>
    private void LayOut()
    {
        List<ChapterData> chapters = LevelMaster.Instance.chapters;
        foreach (ChapterData chapter in chapters.FindAll(chapter => chapter.Id >= firstChapter && chapter.Id <= lastChapter))
        {
            if (chapter.FirstStage == Season3_6SpecialStageDatabase.STAGE_NEXT)
            {
                rows.AddRange(LevelMaster.Instance.season3_6SpecialDb.datas.Chunk(StagesInRow)
                    .Select((tales, i) => new MapRow(rows.Count + i, chapter) { Tales = tales }).ToArray());
            }

            int end = chapters.Find(next => next.Id == chapter.Id + 1)?.FirstStage ?? int.MaxValue;
            rows.AddRange(LevelMaster.Instance.db.datas
                .Where(data => data.IsWorldMapAndNotSeason3_6SpStage && data.stage >= chapter.FirstStage && data.stage < end)
                .OrderBy(data => data.stage).Chunk(StagesInRow)
                .Select((stages, i) => new MapRow(rows.Count + i, chapter, i + 1) { Stages = stages }).ToArray());
        }

        for (int i = 0; i < BareHills; i++)
        {
            rows.Add(new MapRow(rows.Count, rows[^1].Chapter));
        }
    }

    /// <summary>They keep out of each other's way, and out of that of the sights.</summary>
    private void FindSideWays()
    {
        foreach (LevelData bonus in LevelMaster.Instance.db.datas.FindAll(data => data.IsBonusLevel))
        {
            int index = rows.FindIndex(row => Array.Exists(row.Stages, stage => stage.stage == bonus.PrevStage));
            if (index >= 0)
            {
                SideWay way = new(bonus, rows[index], 250, IsDownhill: rows[index + 1].Number == 1);
                MapRow hill = rows[way.Hill];
                bool isTaken = hill.Number == 2 ? !hill.IsMirrored : sideWays.Exists(other => other.Hill == way.Hill);
                sideWays.Add(isTaken ? way with { X = Width - way.X } : way);
            }
        }
    }

    private void Paint(MapRow row)
    {
        SceneObject hill = row.Hill = new SceneObject($"Hill{row.Index}", hills) { Active = false };
        Place(hill, 0, row.Road);
        Draw(hill, row.Chapter.Land, Width / 2, 0, isMirrored: row.IsMirrored);
        if (!row.HasRoad)
        {
            return;
        }

        Strew(row);
        foreach (SideWay way in sideWays.FindAll(way => way.Row == row))
        {
            Draw(hill, "Map/SideTrail", way.X, way.IsDownhill ? -120 : 12, way.IsDownhill ? 0.6f : 1);
        }

        string road = $"Map/{row.Chapter.Road}";
        Draw(hill, road + (rows[row.Index + 1].HasRoad ? "Row" : "End"), Width / 2, 0, isMirrored: row.IsMirrored);
        if (row.Index == 0)
        {
            Draw(hill, road + "Start", Width / 2, 0);
        }

        if (row.Number == 2)
        {
            Draw(hill, row.Chapter.Sight, row.Mirror(250), -212, 0.86f);
        }
    }

    /// <summary>The next lower hill hides the feet of what is strewn over this one.</summary>
    private void Strew(MapRow row)
    {
        const float Room = 125;
        if (row.Index == 0 || row.Number > 2)
        {
            foreach ((int thing, float x, float size) in row.Number % 2 == 1 ? OddHill : EvenHill)
            {
                float place = row.Mirror(x);
                if (!sideWays.Exists(way => way.Hill == row.Index && MathF.Abs(way.X - place) < Room))
                {
                    Draw(row.Hill!, $"Map/Paper{row.Chapter.Things[thing]}", place, -208, size);
                }
            }
        }
    }
}
