namespace Tamsel;

/// <summary>The ids of the two pictures of a sum.</summary>
public sealed record Level117Question(int q1Id, int q2Id);
