using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Home;

/// <summary>The names and pictures that all kit screens show.</summary>
internal static class KitLook
{
    /// <summary>Empty for a kit without a record.</summary>
    public static string NameOf(Kit kit) => PlayerDataManager.Instance.GetKitDataById(kit) is { } data ? Texts.Get(data.KitNameID) : "";

    public static string NameOf(KitClassification category) =>
        LocalModelManager.Instance.LevelKit_KitClassification.GetBeanById((int)category) is { } row ? Texts.Get(row.NameId) : "";

    /// <summary>How many of a kit's models are unlocked, in words: its page counts those that are built.</summary>
    public static string Unlocked(int count, int total) => Texts.Labelled(TextId.ModelUnlocked, $"{count}/{total}");

    /// <param name="variant">"_gray", "_Guide" or nothing.</param>
    public static void ShowKit(this BundlePicture picture, Kit kit, string variant = "") =>
        picture.Show($"kit_{kit}{variant}", $"{kit}{variant}");

    public static void ShowKit(this BundlePicture picture, Kit kit, bool isBuilt) => picture.ShowKit(kit, isBuilt ? "" : "_gray");

    /// <summary>Shows the pennant and the letters of the kit's rarity, or hides both.</summary>
    public static void ShowRarity(Kit kit, Image pennant, Image letters)
    {
        var rarities = RarityManager.Instance;
        (pennant.Sprite, letters.Sprite) = (rarities.GetKitRaritySpriteByKit(kit), rarities.GetKitRarityIconSpriteByKit(kit));
        var isRare = (int)rarities.GetKitRarityByKit(kit) > 0;
        pennant.Owner.SetActive(isRare);
        letters.Owner.SetActive(isRare);
    }

    public static Sprite? FindSprite(string sheet, string name) =>
        Resources.LoadAll<Sprite>(sheet).LastOrDefault(each => each.Name == name);
}
