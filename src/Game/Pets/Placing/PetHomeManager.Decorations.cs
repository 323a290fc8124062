using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>The decorations that the player owns; they can stand on the island and in the small house.</summary>
public sealed partial class PetHomeManager
{
    private const int DecoratedIsland = 3;

    private static readonly StoredBool isExplained = new("DecorateGuideKey", KeyStore.Account);

    private readonly List<DecorateBagData> decorations =
        [.. LocalModelManager.Instance.PetHome_HomeDecorate.GetAllBeans().Select(row => new DecorateBagData(row))];

    /// <summary>Loads a picture whose bundle has its name, and shows the image once it is there.</summary>
    public static void ShowIcon(Image image, string icon)
    {
        image.Owner.SetActive(false);
        image.Color = BundlePicture.LightOf(icon);
        BrenAssetBundleManager.LoadAssetSprite(icon, icon, image, ResultCallBack: isThere => image.Owner.SetActive(isThere));
    }

    /// <summary>The decorations that an area brings, and where they stand.</summary>
    public static List<(int Id, PiecePlace Place)> DecorationsOf(int areaId) =>
        [.. (LocalModelManager.Instance.PetHome_HomeArea.GetBeanById(areaId)?.Decorate ?? "").Split('|')
            .Select(part => part.Split(',').Select(IdList.Number).ToList()).Where(numbers => numbers.Count == 4)
            .Select(numbers => (numbers[0], new PiecePlace(new(numbers[1], 0, numbers[2]), 1, numbers[3])))];

    public DecorateBagData? GetDecorateBagDataById(int id) => decorations.Find(decoration => decoration.Id == id);

    /// <summary>The kinds of which the player has a copy, new ones first.</summary>
    public List<DecorateBagData> GetOwnedDecorateBagDataList() =>
        [.. decorations.Where(decoration => decoration.Count > 0).OrderByDescending(decoration => decoration.HaveNewTag)
            .ThenBy(decoration => decoration.Order).ThenBy(decoration => decoration.Id)];

    public DecorateBagData? GetDecorateBagDataByGoodsId(int goodsId) => decorations.Find(decoration => (int)decoration.Goods == goodsId);

    /// <summary>What stands on the player's island.</summary>
    public List<DecorateServerPoint> GetDecorateDataList() => record.Value?.decorateRes.decorateList ?? [];

    /// <summary>Each kind that stands on the island.</summary>
    public List<DecorateBagData> GetOwnedDecoratePointInSceneBagDataList() =>
        [.. decorations.Where(decoration => decoration.HadPlacedDecorateInPetHomePointNum > 0)
            .OrderBy(decoration => decoration.Order).ThenBy(decoration => decoration.Id)];

    /// <summary>The room that the island's decorations take.</summary>
    public int GetCurrentDecorateSpaceNum() => record.Value?.decorateRes.currentArea ?? 0;

    public int GetTotalDecorateSpaceNum() => record.Value?.decorateRes.areaTotal ?? 0;

    public bool IsHaveSpaceForPlaceDecorate(int space) => GetCurrentDecorateSpaceNum() + space <= GetTotalDecorateSpaceNum();

    /// <summary>Stores a decoration of the island where it stands now.</summary>
    /// <param name="then">Gets the result code, or null without an answer.</param>
    public void RequestEditDecorateItem(DecorateObjItem piece, Action<int?> then)
    {
        var id = piece.Model.Id;
        Change<EditDecorateData>(
            NetMessageId.PETHOME_EDIT_DECORATE, new EditDecorateReq(id, piece.UUID, piece.Current.ToNumbers()), reply =>
            {
                if (reply.IsOk) ThinkingMgr.Instance.Dispatch(ThinkingEventKey.island_decor, id, DecoratedIsland, -1);
                then(CodeOf(reply));
            }, (home, edited) => AdoptPlaces(home, edited.decorateList, edited.currentArea, edited.areaTotal));
    }

    /// <summary>Puts decorations of the island away.</summary>
    /// <param name="then">Gets the result code, or null without an answer.</param>
    public void RequestDeleteDecorateItem(DeleteDecorateReq request, Action<int?> then) => Change<DeleteDecorateData>(
        NetMessageId.PETHOME_DELETE_DECORATE, request, reply => then(CodeOf(reply)),
        (home, left) => AdoptPlaces(home, left.decorateList, left.currentArea, left.areaTotal));

    /// <summary>Takes over how many copies the player owns; a kind that is not listed has none.</summary>
    public void UpdateDecorateBagData(List<DecorateServerBagData> counts)
    {
        foreach (var decoration in decorations)
        {
            var count = counts.Find(item => item.id == decoration.Id)?.sum ?? 0;
            decoration.UpdateCount(count);
            if (count == 0 && decoration.HaveNewTag) decoration.HaveNewTag = false;
        }

        ThinkingMgr.Instance.DispatchUserProperties(ThinkingPropertyKey.asset_decor2, decorations.Sum(decoration => decoration.Count));
    }

    public int GetTotalDecorateTypeCount() => decorations.Count;

    public bool IsHaveDecorateNewTag() => decorations.Exists(decoration => decoration.HaveNewTag);

    public void ResetDecorateNewTag()
    {
        foreach (var decoration in decorations.Where(decoration => decoration.HaveNewTag)) decoration.HaveNewTag = false;
    }

    /// <summary>The player has seen how decorating works.</summary>
    public bool HadFinishDecorateGuide() => isExplained.Value;

    public void SetDecorateGuideFinished() => isExplained.Value = true;

    private static int? CodeOf(NetReply reply) => reply.IsOk ? NetWorkErrorCode.OK : reply.IsRefused ? reply.Code : null;

    private static void AdoptPlaces(PetHomeConfigResData home, List<DecorateServerPoint> places, int used, int whole)
    {
        var decorations = home.decorateRes;
        (decorations.decorateList, decorations.currentArea, decorations.areaTotal) = (places, used, whole);
    }

    /// <summary>Takes over the counts and places, and marks what was just given as new.</summary>
    private void AdoptDecorations(PetHomeConfigResData home, DecorateRes told)
    {
        home.decorateRes = told;
        UpdateDecorateBagData(told.myDecorateList);
        foreach (var item in told.rewardItemList) GetDecorateBagDataById(item.itemId)?.HaveNewTag = true;
    }
}
