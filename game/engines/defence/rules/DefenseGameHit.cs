namespace Tamsel;

/// <summary>What a shot has done.</summary>
/// <param name="Cannon">The id of who fired.</param>
/// <param name="Enemy">The id of who was hit.</param>
/// <param name="Damage">The life that the enemy has lost.</param>
/// <param name="Gain">The attack that the cannon has won by it, or lost.</param>
public readonly record struct DefenseGameHit(int Cannon, int Enemy, int Damage, int Gain);
