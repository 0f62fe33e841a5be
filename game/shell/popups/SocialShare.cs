/*
 * Runs the sharing of a photograph as one routine spread over several frames. Share starts
 * CoShare, which hides what must not be seen, takes the picture, hands Save to a task, and plays
 * the flash and shows the photograph meanwhile. After the fade it copies the text, collects the
 * folder that Save returned, or null, and picks the matching note. What the routine switches on or
 * off is set back only in its last lines, so it has to run to its end.
 */
using System.Globalization;
using Platform.Sounds;
using static Tamsel.Common;

namespace Tamsel;

/// <summary>Takes a photograph of the scene and gives it to the player, with a text to send along.</summary>
public sealed class SocialShare : SceneComponent
{
    public CanvasGroup flash = null!;
    public Image photoFrame = null!;
    public Image photo = null!;
    public SceneObject overlay = null!;

    /// <summary>They tell under the photograph what has become of it.</summary>
    public SceneObject savedNote = null!;
    public SceneObject notSavedNote = null!;
    public Label savedPlace = null!;

    /// <summary>What must not be in the picture.</summary>
    public SceneObject? header;
    public SceneObject? footer;
    public SceneObject? socialButton;
    public Sound shutterSound = null!;

    private const string filename = "SharedImage.png";
    private const float frameWidth = 5;
    private const float FlashTime = 0.5f;
    private const float ReadingTime = 2.5f;

    /// <summary>How large the photograph is, compared with the screen.</summary>
    private const float PhotoSize = 0.3f;

    /// <summary>What the player has reached.</summary>
    public enum Type
    {
        Normal,
        Season2Complete,
        BonusGameWaterSort,
        BonusGameDefense,
        BonusGameTactics,
        Season3Complete,
        BonusGameLabyrinth,
    }

    public void Share(int stage, Type type) => StartRoutine(CoShare(stage, type));

    public IEnumerator CoShare(int stage, Type type)
    {
        ShowSurroundings(false);
        yield return null;
        SoundManager.Instance.PlaySE(shutterSound);
        // The picture is taken before the flash, the overlay and the frame are switched on, so
        // that none of them gets into it.
        Painting picture = Painting.Of(World, World.Device.SafeArea);
        Task<string?> saving = World.Content.Chores.Run(() => Save(picture)); // it takes longer than a frame
        yield return null;
        flash.Alpha = 1;
        flash.Object.Active = true;
        yield return null;
        ShowPhoto(picture);
        // The flash fades evenly: 0.125 seconds after the start its alpha is 1 - 0.125 / 0.5 =
        // 0.75. The loop ends with the first frame that brings t to 0.5 or more.
        for (float t = 0; t < FlashTime;)
        {
            t += World.FrameTime;
            flash.Alpha = 1 - (t / FlashTime);
            yield return null;
        }

        World.Device.CopyText(TextOf(stage, type));
        // The fade has given the saving half a second. If it is still not done, this line waits
        // for it. An exception that Save does not catch comes out here.
        string? folder = saving.GetAwaiter().GetResult();
        savedPlace.Text = folder ?? "";
        SceneObject note = folder is null ? notSavedNote : savedNote;
        note.Active = true;
        yield return ReadingTime;
        if (folder is not null)
        {
            // Uri needs a full path, which Save provides through FullName. AbsoluteUri makes a
            // file URI of it, in which a blank becomes %20.
            World.Device.OpenLink(new Uri(folder).AbsoluteUri);
        }

        yield return null;
        photo.Sprite = null;
        note.Active = flash.Object.Active = overlay.Active = photoFrame.Object.Active = false;
        ShowSurroundings(true);
    }

    /// <summary>
    /// Picks the message and the number that goes into its "n". For Normal and stage 12 that is
    /// "12" and nothing follows; any other type gets the TwitterSimple text behind it. A new Type
    /// without an arm of its own ends up with the labyrinth text.
    /// </summary>
    private static string TextOf(int stage, Type type)
    {
        (MessageId text, int n) = type switch
        {
            Type.Normal => (MessageId.Twitter, stage),
            Type.Season2Complete => (MessageId.TwitterSeason2Complete, 0),
            Type.BonusGameWaterSort => (MessageId.TwitterWaterSortComplete, BONUSGAME_WATERSORT_MAXLEVEL),
            Type.BonusGameDefense => (MessageId.TwitterDefenseComplete, BONUSGAME_DEFENSE_MAXLEVEL),
            Type.BonusGameTactics => (MessageId.TwitterTacticsComplete, BONUSGAME_TACTICS_MAXLEVEL),
            Type.Season3Complete => (MessageId.TwitterSeason3Complete, 0),
            _ => (MessageId.TwitterLabyrinthComplete, BONUSGAME_LABYRINTH_MAXLEVEL),
        };
        MessageManager messages = MessageManager.Instance;
        return messages.GetMessage((int)text, "n", n.ToString(CultureInfo.InvariantCulture))
            + (type == Type.Normal ? "" : messages.GetMessage((int)MessageId.TwitterSimple));
    }

    /// <summary>On a full disk there is only the text.</summary>
    private string? Save(Painting picture)
    {
        try
        {
            // CreateDirectory leaves a folder that is already there as it is, and returns it too,
            // so both cases give the full path.
            string folder = Directory.CreateDirectory(World.Device.PictureFolder).FullName;
            // The name is fixed, so each photograph replaces the one before it in this folder.
            File.WriteAllBytes(Path.Combine(folder, filename), picture.ToPng());
            return folder;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            return null;
        }
    }

    private void ShowSurroundings(bool on)
    {
        // Each of the three may be null and is then passed over.
        foreach (SceneObject? thing in new[] { header, footer, socialButton })
        {
            thing?.Active = on;
        }
    }

    private void ShowPhoto(Painting picture)
    {
        // The last factor turns pixels of the screen into units of the canvas. A picture 1000
        // high, on a screen 1000 high with a canvas of 600, becomes 1000 * 0.3 * 600 / 1000 = 180,
        // which is 0.3 of the canvas.
        Vector2 size = new Vector2(picture.Width, picture.Height) * (PhotoSize * Canvas.Height / World.ScreenSize.Y);
        photo.Sprite = picture;
        photo.Transform.Area.SizeDelta = size;
        // The frame stands out by 5 on every side, hence twice the width: a photograph 180 high
        // gets a frame of 190.
        photoFrame.Transform.Area.SizeDelta = size + new Vector2(2 * frameWidth);
        overlay.Active = photoFrame.Object.Active = true;
    }
}
