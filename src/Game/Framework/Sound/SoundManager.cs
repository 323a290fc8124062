using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Plays the music and the sounds of the game.</summary>
[Pending("sound")]
public sealed class SoundManager : Component
{
    public void PlaySoundBg(string soundName)
    {
    }

    public void ResumeSoundBg()
    {
    }
}
