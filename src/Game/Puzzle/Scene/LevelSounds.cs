using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>Plays the short sounds of the play, if the player wants sounds.</summary>
internal static class LevelSounds
{
    public static SoundManager? Manager => GameManager.Instance?.SoundManager.OrNone();

    public static void Play(string sound, float volume = 1) => Manager.OrNone()?.PlaySound(sound, volume);
}
