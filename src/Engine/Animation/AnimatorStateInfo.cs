namespace Brenvale.Engine;

/// <summary>An animator's current state and time.</summary>
/// <param name="Name">The state's name.</param>
/// <param name="Length">Seconds of its clip.</param>
/// <param name="Time">Loops done: runs on past 1, on clips that do not loop too.</param>
/// <param name="Loops">Whether the clip starts over at its end.</param>
public readonly record struct AnimatorStateInfo(string Name, float Length, float Time, bool Loops)
{
    public static int HashOf(string name)
    {
        var hash = 2166136261u;
        foreach (var letter in name) hash = (hash ^ letter) * 16777619u;
        return (int)hash;
    }
}
