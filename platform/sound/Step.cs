namespace Platform.Sounds;

/// <summary>A written note: its place in the bar and its length, in whole notes. Its tones are pitches or signs for chord notes;
/// without tones it prolongs the note before it.</summary>
internal sealed record Step(double Start, double Length, string[] Tones, float Loudness);
