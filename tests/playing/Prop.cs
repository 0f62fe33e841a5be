/*
 * Lets a scene written for a test choose by the text of deed what a touch does to the level, with
 * an optional second word as its argument.
 */
using Tamsel;

namespace Tests;

/// <summary>Does one thing to its level when it is touched.</summary>
public sealed class Prop : Unit
{
    public string deed = "";

    /// <summary>
    /// A deed that fits no case does nothing but still counts as detected, as does "gate" while
    /// coins are missing. With "play", the level is completed by the callback handed to PlayAnim.
    /// </summary>
    public override bool Detect()
    {
        switch (deed.Split(' '))
        {
            case ["win"]: level.Complete(); break;
            case ["fail"]: level.FailAndReloadLevel(); break;
            case ["coin"]: User.Instance.AquireGoatCoin(level.data.level); break;
            case ["gate"] when User.Instance.IsCompleteGoatCoin: level.Complete(); break;
            case ["play", var state]: PlayAnim(state, level.Complete); break;
            case ["sound", var name]: PlaySound(name); break;
            case ["listed", var name]: level.PlaySEInList(name); break;
            case ["ray", var layer]: World.Ray(default, default, 0, layer); break;
        }

        return true;
    }
}
