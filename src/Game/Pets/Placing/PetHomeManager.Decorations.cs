using Brenvale.Engine;
using Brenvale.Game.Assets;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Framework;
using Brenvale.Game.Kits;
using Brenvale.Game.Player;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>The decorations that the player owns; they can stand on the island and in the small house.</summary>
public sealed partial class PetHomeManager
{
    private static readonly StoredBool isExplained = new("DecorateGuideKey", KeyStore.Account);

    private readonly List<DecorateBagData> decorations =
        [.. LocalModelManager.Instance.PetHome_HomeDecorate.GetAllBeans().Select(row => new DecorateBagData(row))];

    /// <summary>Loads a picture whose bundle has its name, and shows the image once it is there.</summary>
    public static void ShowIcon(Image image, string icon)
    {
        image.Owner.SetActive(false);
        BrenAssetBundleManager.LoadAssetSprite(icon, icon, image, ResultCallBack: isThere => image.Owner.SetActive(isThere));
    }

    public DecorateBagData? GetDecorateBagDataById(int id) => decorations.Find(decoration => decoration.Id == id);

    /// <summary>The kinds of which the player has a copy, new ones first.</summary>
    public List<DecorateBagData> GetOwnedDecorateBagDataList() =>
        [.. decorations.Where(decoration => decoration.Count > 0).OrderByDescending(decoration => decoration.HaveNewTag)
            .ThenBy(decoration => decoration.Order).ThenBy(decoration => decoration.Id)];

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

    public bool IsHaveDecorateNewTag() => decorations.Exists(decoration => decoration.HaveNewTag);

    public void ResetDecorateNewTag()
    {
        foreach (var decoration in decorations.Where(decoration => decoration.HaveNewTag)) decoration.HaveNewTag = false;
    }

    /// <summary>The player has seen how decorating works.</summary>
    public bool HadFinishDecorateGuide() => isExplained.Value;

    public void SetDecorateGuideFinished() => isExplained.Value = true;
}
