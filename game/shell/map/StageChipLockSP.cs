using Quorvik.UI;
using Tamsel.Data;
using static Tamsel.Common;

namespace Tamsel;

/// <summary>The border of a later chapter: a lock that tells what it takes to open it, and then the name of the chapter.</summary>
public sealed class StageChipLockSP : SceneComponent
{
    public Label textTitle = null!;
    public Label textStarNum = null!;
    public SceneObject lockImage = null!;
    public SceneObject titleBanner = null!;
    public SceneObject star = null!;
    public SceneObject lockIcon = null!;

    /// <summary>Where the lock hangs when no stars are asked for.</summary>
    private const float LockIconY = -14.4f;

    private int titleId;
    private LevelData targetLevelData = null!;
    private State state;

    private enum State
    {
        Unlocked,
        StarCount,
        Locked,
    }

    /// <param name="titleId">The chapter behind it.</param>
    /// <param name="targetLevelData">Its first stage.</param>
    public void Init(int titleId, LevelData targetLevelData) => (this.titleId, this.targetLevelData) = (titleId, targetLevelData);

    public void OnPressButton()
    {
        if (state == State.StarCount)
        {
            MessagePopup.Create((int)MessageId.StarMessage, null).Show();
        }
    }

    protected override void StartStep()
    {
        User user = User.Instance;
        int stage = targetLevelData.stage;
        bool isWaitingForStars = targetLevelData.UnlockStarNum > 0 && stage > 1 && user.IsUnlocked(stage - 1);
        state = user.IsUnlocked(stage) ? State.Unlocked : isWaitingForStars ? State.StarCount : State.Locked;
        titleBanner.Active = state == State.Unlocked;
        lockImage.Active = !titleBanner.Active;
        star.Active = state == State.StarCount;
        lockIcon.Transform.Area.AnchoredPosition = new Vector2(0, star.Active ? 0 : LockIconY);
        textStarNum.Text = $"<color=#E2A799>{user.NumStar}</color>/{targetLevelData.UnlockStarNum}";
        MessageManager.Instance.SetMessage(textTitle, GetChapterId(titleId));
    }
}
