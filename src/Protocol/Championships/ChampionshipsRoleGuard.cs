namespace Brenvale.Protocol;

/// <summary>A character that raises the scores of a championship.</summary>
public class ChampionshipsRoleGuard
{
    public int charId;

    /// <summary>The bonus in tenths of a percent.</summary>
    public int addRate;
}
