namespace Platform.Sounds;

/// <summary>A note as it is played: times in seconds, pitches in hertz. A slide ends at a second pitch.</summary>
internal sealed record Note(Part Part, double Start, float Length, float Pitch, float EndPitch, float Loudness);
