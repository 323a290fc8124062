namespace Brenvale.Protocol;

/// <summary>A wheel between two spins; without slots there is none.</summary>
public class TurntableState
{
    public List<TurntableData> turntableData = [];

    /// <summary>How the next spin is paid.</summary>
    public TurntableButton buttonType;

    /// <summary>The price of the next spin, as its first entry.</summary>
    public List<CBagItem> consumeRewardList = [];
}
