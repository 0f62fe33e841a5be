namespace Tamsel;

/// <summary>A meteor of Dalua's last act, which the player bends by turning the world.</summary>
public sealed class Meteo : Meteo2;
