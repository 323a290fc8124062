namespace Brenvale.Game.Ui;

/// <summary>The kinds of notices that run over the screen.</summary>
public enum BroadCastType
{
    NONE = -1,
    Common = 0,
    Accumulative_Pay = 1,
    Combos = 2,
    SecondWorld = 3,
}
