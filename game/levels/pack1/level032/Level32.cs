namespace Tamsel;

/// <summary>Four goblins and one key. The rules are in <see cref="Level32Knight"/>, <see cref="Level32Goblin"/> and <see cref="Level32Key"/>.</summary>
public sealed class Level32 : Level;
