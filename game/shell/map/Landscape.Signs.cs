/*
 * Fills the map with its signs: chapter borders, stage and bonus chips, and the companions' tales
 * with their targets. CreateStep calls the three methods after LayOut and FindSideWays, because
 * every place is read from the finished rows and side ways. PutUp clones a loaded sign under signs
 * and sets it there. What also goes into posts is switched on and off by LateFrameStep as the map
 * scrolls.
 */
using Tamsel.Data;

namespace Tamsel;

/// <content>All that stands on the hills and can be touched.</content>
public sealed partial class Landscape
{
    /// <summary>Before each chapter stands its name, and somebody who waits there. The later ones are locked at first.</summary>
    private void PutUpBorders()
    {
        const float BelowRoad = 140;
        SceneObject label = World.Content.Load("ChapterLabel");
        SceneObject areaLock = World.Content.Load("AreaLock");
        SceneObject icon = World.Content.Load("CharacterIcon");
        // LayOut numbers a chapter's stage rows from 1 and Chunk yields no empty row, so Stages[0]
        // exists here.
        foreach (MapRow row in rows.FindAll(row => row.Number == 1))
        {
            LevelData first = row.Stages[0];
            SceneObject host = PutUp(icon, row.Mirror(Width - 66), row.Road - BelowRoad + 30);
            host.Transform.LocalScale = new Vector3(row.IsMirrored ? 1 : -1, 1, 1); // he looks at the name
            host.Get<StageChipCharacterIcon>()!.Init(ResourceManager.LoadSprite(row.Chapter.Figure)!, first.stage);
            posts.Add(host);

            SceneObject border = PutUp(first.LockId > 0 ? areaLock : label, Width / 2, row.Road - BelowRoad);
            posts.Add(border);
            // Only one of the two components needs to be on the sign; the line for a missing one
            // does nothing.
            border.Get<StageChipSp>()?.id = row.Chapter.Id;
            border.Get<StageChipLockSP>()?.Init(row.Chapter.Id, first);
        }
    }

    private void PutUpStages()
    {
        SceneObject chip = World.Content.Load("StageChip");
        foreach (MapRow row in rows)
        {
            for (int i = 0; i < row.Stages.Length; i++)
            {
                PutUp(chip, row.XOf(i), row.YOf(i)).Get<StageChip>()!.data = row.Stages[i];
            }
        }

        SceneObject bonusChip = World.Content.Load("StageChipBonus");
        foreach (SideWay way in sideWays)
        {
            PutUp(bonusChip, way.X, way.End).Get<StageChip>()!.data = way.Bonus;
        }
    }

    /// <summary>The companions' tales, and the places to which the companions are called in the end.</summary>
    private void PutUpTales()
    {
        const float BelowRoad = 146;
        const float Range = 300;
        // Place is the index within the row, 0 to 2, so the fourth tale gets place 0 of the second
        // row.
        List<(int Id, MapRow Row, int Place)> tales = [.. rows.SelectMany(row => row.Tales.Select((tale, i) => (tale.id, row, i)))];
        if (tales.Count == 0)
        {
            return;
        }

        SceneObject target = World.Content.Load("GroupTarget");
        // All targets must stand before the first chip is placed, since each chip is handed the
        // whole list.
        List<LuciferLevelMapTarget> targets =
            [.. tales.Select(tale => PutUp(target, tale.Row.XOf(tale.Place), tale.Row.Road - BelowRoad).Get<LuciferLevelMapTarget>()!)];
        // Rows run upwards, so the first tale gives the lower edge and the last the upper; targets
        // hang 146 below their road, well inside the 300.
        Box range = new(new Vector2(0, tales[0].Row.Road - Range), new Vector2(Width, tales[^1].Row.Road + Range));
        SceneObject chip = World.Content.Load("GroupChip");
        foreach ((int id, MapRow row, int place) in tales)
        {
            SceneObject copy = PutUp(chip, row.XOf(place), row.YOf(place));
            copy.Get<Season3_6SpecialStageChip>()!.Place(id, targets, range);
            posts.Add(copy);
        }
    }

    private SceneObject PutUp(SceneObject sign, float x, float y)
    {
        SceneObject copy = sign.Clone(signs);
        Place(copy, x, y);
        return copy;
    }
}
