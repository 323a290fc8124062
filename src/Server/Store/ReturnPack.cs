using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>Who stays away for some days gets a free pack, once for each return.</summary>
internal sealed class ReturnPack
{
    private const string Name = "returnPack";
    private const int MostVisits = 20;

    /// <summary>Only the last of those that lie close together. A clock that was wrong may have left some ahead.</summary>
    public List<DateTimeOffset> Visits { get; set; } = [];

    public bool IsWaiting { get; set; }

    public static void NoteVisit(Player player)
    {
        var (pack, days) = (player.Note<ReturnPack>(Name), StoreTerms.ReturnPackDays);
        var distant = pack.Visits.FindAll(visit => Math.Abs((player.Now - visit).TotalDays) >= days);
        if (distant.Count == pack.Visits.Count && distant.Exists(visit => visit < player.Now)) pack.IsWaiting = true;
        pack.Visits = [.. distant.TakeLast(MostVisits - 1), player.Now];
        player.Keep(Name, pack);
    }

    /// <summary>Uses the pack up; false when none waits.</summary>
    public static bool Take(Player player)
    {
        var pack = player.Note<ReturnPack>(Name);
        if (!pack.IsWaiting) return false;

        pack.IsWaiting = false;
        player.Keep(Name, pack);
        return true;
    }
}
