namespace Brenvale.Game.Ui;

/// <summary>A short notice that runs over whatever screen is open.</summary>
public abstract class BroadCastBaseData
{
    public BroadCastType Type { get; set; } = BroadCastType.NONE;

    /// <summary>How long its banner slides, in seconds.</summary>
    public float DurationTime { get; set; } = 0.3f;

    /// <summary>How long the banner waits before it slides in.</summary>
    public float DelayTime { get; set; } = 0.2f;

    /// <summary>Resets the notice for reuse.</summary>
    public abstract void Reset();

    /// <summary>Whether the notice may begin while this screen opens.</summary>
    public abstract bool IsCanBroadCast(GameState state);
}
