namespace Brenvale.Game.Player;

/// <summary>Keeps the cheat flag: set by impossible amounts of goods or a rejected score, and overruled by the server.</summary>
public sealed class AntiCheatingManager : InnerSingleton<AntiCheatingManager>
{
    private const int ServerSets = 1;
    private const int ServerClears = 2;

    private bool isCheatingPlayer;
    private int serverCheatCode;
    private bool isLoaded;

    public bool IsCheatingPlayer
    {
        get => serverCheatCode == ServerSets || (serverCheatCode != ServerClears && isCheatingPlayer);
        set
        {
            if (isCheatingPlayer == value) return;

            isCheatingPlayer = value;
            if (isLoaded) PlayerKeys.IsCheating.Value = IsCheatingPlayer;
            if (!value) SetReason(CheatReasonCode.NONE);
        }
    }

    /// <summary>The server's decision: 1 sets the flag, 2 clears it, anything else leaves it to the device.</summary>
    public int ServerCheatCode
    {
        get => serverCheatCode;
        set
        {
            serverCheatCode = value;
            if (value is ServerSets or ServerClears) SetReason(value == ServerSets ? CheatReasonCode.ServerDecide : CheatReasonCode.NONE);
        }
    }

    public void ResetDataFromServer()
    {
        // The server's last decision may have been about another account.
        (isLoaded, serverCheatCode) = (false, 0);
        IsCheatingPlayer = PlayerKeys.IsCheating.Value;
        isLoaded = true;
    }

    /// <summary>Reads the flag again when a notice from the server has changed its stored key.</summary>
    public void Refresh(string key)
    {
        if (key == PlayerKeys.IsCheating.Name) IsCheatingPlayer = PlayerKeys.IsCheating.Value;
    }

    /// <summary>A <see cref="CheatReasonCode"/>.</summary>
    public int GetCheatPlayerReasonCode() => PlayerKeys.CheatReason.Value;

    /// <summary>Checks a count that the player holds; a player who is flagged already keeps the first reason.</summary>
    public bool CheckIsCheating(GoodsType type, int count) => IsCheatingPlayer || Flag((type, count) switch
    {
        (GoodsType.Coin or GoodsType.CoinMul, > 1_000_000_000) => CheatReasonCode.CoinLimit,
        (GoodsType.Diamond, > 100_000_000) => CheatReasonCode.DimondLimit,
        (GoodsType.Delay, > 100_000_000) => CheatReasonCode.DelayPropLimit,
        (GoodsType.Tip, > 100_000_000) => CheatReasonCode.TipPropLimit,
        _ => CheatReasonCode.NONE,
    });

    private bool Flag(CheatReasonCode reason)
    {
        if (reason == CheatReasonCode.NONE) return false;

        IsCheatingPlayer = true;
        SetReason(reason);
        return true;
    }

    private void SetReason(CheatReasonCode reason)
    {
        if (isLoaded) PlayerKeys.CheatReason.Value = (int)reason;
    }
}
