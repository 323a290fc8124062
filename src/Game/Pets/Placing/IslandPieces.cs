/*
 * Passes the list of placed things on to PetHomeManager and keeps no state of its own, so space
 * and counts change only when that manager adopts new server data.
 */
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>The decorations that stand on the island.</summary>
internal sealed class IslandPieces : IPlacedPieces
{
    public int UsedSpace => Home.GetCurrentDecorateSpaceNum();

    public int WholeSpace => Home.GetTotalDecorateSpaceNum();

    private static PetHomeManager Home => PetHomeManager.Instance;

    public List<HouseModelBase> List() => [.. Home.GetOwnedDecoratePointInSceneBagDataList()];

    /// <summary>
    /// A model that does not override this count has 0 here.
    /// </summary>
    public int CountOf(HouseModelBase model) => model.HadPlacedDecorateInPetHomePointNum;

    public void PutAway(HouseModelBase model, Action<int?> then) =>
        Home.RequestDeleteDecorateItem(new(DeleteDecorateReq.AllOfKind, "", model.Id), then);

    public void PutAllAway(Action<int?> then) => Home.RequestDeleteDecorateItem(new(DeleteDecorateReq.All, "", 0), then);
}
