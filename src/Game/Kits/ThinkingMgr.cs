/*
 * Takes an event key with its numbers, in one overload also a level name, and returns at once: the
 * bodies are empty, so calls change no state.
 */
using Brenvale.Game.Framework;

namespace Brenvale.Game.Kits;

/// <summary>Tracks events of the game.</summary>
[Pending("kits")]
public sealed class ThinkingMgr : InnerSingleton<ThinkingMgr>
{
    public void Dispatch(ThinkingEventKey eventKey, int number)
    {
    }

    public void Dispatch(ThinkingEventKey eventKey, int type, int number)
    {
    }

    public void Dispatch(ThinkingEventKey eventKey, int type, int state, int number)
    {
    }

    public void Dispatch(ThinkingEventKey eventKey, string level_name, int type, int number)
    {
    }
}
