using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Player;

/// <summary>
/// Records each change of goods from before it is sent until its callback has run. What a killed game leaves here, the server
/// settles at the next login. The list is part of the cloud save, so it stays in step with what the callbacks store there.
/// </summary>
internal sealed class UnansweredRequests
{
    private readonly HashSet<string> underWay = [];

    /// <summary>The requests that nobody waits for any more.</summary>
    public List<UnansweredRequest> Abandoned => Stored.FindAll(request => !underWay.Contains(request.uuid));

    private static List<UnansweredRequest> Stored
    {
        get => [.. PlayerKeys.UnansweredRequests.ReadRecord<List<UnansweredRequest>>()?.Where(request => request?.uuid is not null) ?? []];
        set
        {
            PlayerKeys.UnansweredRequests.Value = value.Count == 0 ? "" : Json.Write(value);

            // Claims that are noted on the device only must not lag behind this list.
            App.Current.Get<Settings>().Save();
        }
    }

    public void Add(UnansweredRequest request)
    {
        if (underWay.Add(request.uuid)) Stored = [.. Stored, request];
    }

    /// <summary>Goods that the server grants in return come with the booking, so such a spend needs no record.</summary>
    public void AddSpend(RequestCostGoodsData request)
    {
        if (request.AddResourceBodyList.Count > 0) return;
        Add(new UnansweredRequest(request.Uuid, spend: new() { type = (int)request.CostType, values = request.CostNum }));
    }

    public void EndSpend(RequestCostGoodsData request, bool isPaid)
    {
        if (isPaid) Remove(request.Uuid);
        else Abandon(request.Uuid);
    }

    /// <summary>Leaves a request that the player gave up to the next login: it may have been booked all the same.</summary>
    public void Abandon(string uuid) => underWay.Remove(uuid);

    public void Remove(string uuid)
    {
        underWay.Remove(uuid);
        Stored = Stored.FindAll(request => request.uuid != uuid);
    }
}
