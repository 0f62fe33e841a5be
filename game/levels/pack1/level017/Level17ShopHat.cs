namespace Tamsel;

/// <summary>The hat on its way back to its old owner. Whatever he says, it returns to the shop.</summary>
public sealed class Level17ShopHat : DragInstanceUnit;
