namespace Tamsel;

/// <summary>Somebody who is alike in both pictures. Asked about it, he and his namesake in the other one answer as one.</summary>
public sealed class Level168Twin : FindTheDifferenceUnit
{
    public string state = "Refuse";
    public string sound = "";

    public Level168Twin() => (interaction, FixedOrder) = (Interaction.Touch, true);

    public override void Touch()
    {
        PlaySound(sound);
        foreach (Level168Twin twin in level.units.OfType<Level168Twin>().Where(twin => twin.Object.Name == Object.Name))
        {
            twin.PlayAnim(state, twin.Rest);
        }
    }

    private void Rest()
    {
        if (Get<ClipPlayer>()!.Playing == state)
        {
            PlayAnim("Default");
        }
    }
}
