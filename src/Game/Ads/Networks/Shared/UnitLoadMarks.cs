namespace Brenvale.Game.Ads;

/// <summary>Knows which ad units are loading. A unit that never answers is released by the sixth request that finds it so.</summary>
internal sealed class UnitLoadMarks
{
    private const int MostRefusals = 5;

    private readonly Dictionary<string, int> refusals = [];

    /// <summary>Marks the unit as loading; false when it was already.</summary>
    public bool TryMark(string unit)
    {
        if (refusals.TryAdd(unit, 0)) return true;
        if (++refusals[unit] > MostRefusals) Release(unit);
        return false;
    }

    public void Release(string unit) => refusals.Remove(unit);
}
