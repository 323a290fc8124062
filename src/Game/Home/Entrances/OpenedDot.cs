using Brenvale.Engine;

namespace Brenvale.Game.Home;

/// <summary>
/// Makes an entrance's red dot quiet once the player has opened the entrance and left something there. When the dot has been
/// cleared and comes on again, it is as bright as before. Only a few dots are bright at a time; the others wait for their turn.
/// </summary>
public sealed class OpenedDot : Component
{
    private const int MostBright = 4;
    private const float CheckTime = 0.5f;

    /// <summary>Replies to a login may come late, so a dot that is off for a moment has not been cleared.</summary>
    private const int ChecksUntilCleared = 8;

    private static readonly AppLocal<HashSet<OpenedDot>> bright = new(() => []);

    public RedDot Dot = null!;

    private int checksWithoutDot;

    private StoredBool IsOpened => new($"OpenedWithDot{Owner.Name}", KeyStore.Account);

    protected override void OnCreated() => Get<Button>()!.Clicked.Add(Remember);

    protected override void OnStart()
    {
        Check();
        CallLater(Check, CheckTime, every: CheckTime);
    }

    protected override void OnDisabled() => bright.Value.Remove(this);

    private void Remember()
    {
        if (!Dot.Owner.ActiveSelf) return;

        IsOpened.Value = true;
        bright.Value.Remove(this);
    }

    private void Check()
    {
        // The tab of the open screen can't be pressed, and never has a dot.
        if (!Owner.IsActive || !Get<Button>()!.Interactable) return;

        var isOn = Dot.Owner.ActiveSelf;
        checksWithoutDot = isOn ? 0 : checksWithoutDot + 1;
        var opened = IsOpened;
        if (checksWithoutDot >= ChecksUntilCleared && opened.Value) opened.Value = false;
        Dot.IsSetBack = !TakeTurn(isOn && !Dot.IsQuiet && !opened.Value) && isOn;
    }

    /// <summary>Whether a new dot may be bright now. It then stays so until it is opened or cleared.</summary>
    private bool TakeTurn(bool isNew)
    {
        var turns = bright.Value;
        if (!isNew) turns.Remove(this);
        else if (turns.Count < MostBright) turns.Add(this);
        return turns.Contains(this);
    }
}
