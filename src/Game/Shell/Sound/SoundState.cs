namespace Brenvale.Game.Shell;

/// <summary>What the music is meant to do; a track may still be on its way.</summary>
internal enum SoundState
{
    PLAY = 0,
    PAUSE = 1,
    STOP = 2,
}
