namespace Tamsel;

/// <summary>A gap in a sum of pictures.</summary>
public sealed class IllustSumPuzzleSlot : SceneComponent
{
    /// <summary>The sum that it belongs to.</summary>
    public int questionId;

    /// <summary>The id of the piece that it asks for.</summary>
    public int answerId;

    /// <summary>Whether it is the result of its sum, which cannot change places with the others.</summary>
    public bool isAnswer;

    /// <summary>What lies in it; a scene may begin with one.</summary>
    public IllustSumPuzzlePiece? piece;

    public BoxCollider col => field ??= Get<BoxCollider>()!;

    /// <summary>Whether the running check has found the piece that it asks for.</summary>
    public bool AnswerCheck { get; set; }
}
