namespace Tamsel;

/// <summary>Tells that the gems never run out.</summary>
public sealed class GemPopup : Dialog;
