using Brenvale.Engine;

namespace Brenvale.Game.Shell;

/// <summary>
/// The recordings of one short sound. The second is called "pick2", and so on; a score with variants makes them, so that a series of the
/// sound isn't monotonous.
/// </summary>
internal static class SoundVariants
{
    /// <param name="turn">After the last variant comes the first again.</param>
    public static AudioClip? Load(string sound, int turn)
    {
        var count = 1;
        while (LoadOne(sound, count) != null) count++;
        return LoadOne(sound, turn % count);
    }

    private static AudioClip? LoadOne(string sound, int index) =>
        Resources.Load<AudioClip>(SoundManager.EffectFolder + sound + (index == 0 ? "" : index + 1));
}
