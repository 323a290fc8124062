/*
 * Looks up the rarity of a level or kit in the player's tables and turns it into a sprite or a
 * translated name. The picture methods differ only in the file name pattern they hand to Picture,
 * which searches the sprites that Init loaded.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Player;

/// <summary>The rarity of levels and kits, with its pictures and name.</summary>
public sealed class RarityManager
{
    private static readonly AppLocal<RarityManager> instance = new(() => new());
    private IReadOnlyList<Sprite> sprites = [];

    private RarityManager()
    {
    }

    public static RarityManager Instance => instance.Value;

    /// <summary>Loads the pictures; before it, every picture is null.</summary>
    public void Init() => sprites = Resources.LoadAll<Sprite>("TextureUI/RarityIcon/RarityIcon");

    /// <summary>
    /// A level without data counts as RarityLevel.None, so callers need no null check.
    /// </summary>
    public RarityLevel GetRarityLevelByPuzzleName(PuzzleName puzzleName) =>
        PlayerDataManager.Instance.GetLevelDataById(puzzleName)?.RarityLevel ?? RarityLevel.None;

    public RarityLevel GetKitRarityByKit(Kit curKit) =>
        PlayerDataManager.Instance.GetKitDataById(curKit)?.KitRarityLevel ?? RarityLevel.None;

    public Sprite? GetRaritySpriteByPuzzleName(PuzzleName puzzleName) => Icon(GetRarityLevelByPuzzleName(puzzleName));

    public Sprite? GetRarityIconSpriteByPuzzleName(PuzzleName puzzleName) => GetRaritySpriteByPuzzleName(puzzleName);

    public Sprite? GetKitRaritySpriteByKit(Kit curKit) => Picture("img_kit_{0}.png", "", GetKitRarityByKit(curKit));

    public Sprite? GetKitRarityIconSpriteByKit(Kit curKit) => Icon(GetKitRarityByKit(curKit));

    public Sprite? GetKitRarityIconSpriteByRarityLevel(RarityLevel curRarityLevel) => Icon(curRarityLevel);

    public Sprite? GetKitRarityMidIconSpriteByKit(Kit curKit) => Picture("Icon_mid_{0}_CN.png", "_CN.png", GetKitRarityByKit(curKit));

    public Sprite? GetRoleRarityMidIconSprite(RarityLevel rarityLevel) => Picture("sjsx_{0}_CN.png", "_CN.png", rarityLevel);

    /// <summary>
    /// Only SR, SSR and SP have a name; R gets an empty text although it has pictures.
    /// </summary>
    public string GetRarityName(RarityLevel rarityLevel) => rarityLevel switch
    {
        RarityLevel.SR => LanguageManager.Instance.GetInfoByID(TextId.RaritySR),
        RarityLevel.SSR => LanguageManager.Instance.GetInfoByID(TextId.RaritySSR),
        RarityLevel.SP => LanguageManager.Instance.GetInfoByID(TextId.RaritySP),
        _ => "",
    };

    private Sprite? Icon(RarityLevel rarityLevel) => Picture("Icon_{0}_CN.png", "_CN.png", rarityLevel);

    private Sprite? Picture(string format, string ofNone, RarityLevel rarityLevel)
    {
        // The enum member's name fills the pattern: SSR with "Icon_{0}_CN.png" gives
        // "Icon_SSR_CN.png". A rarity outside R to SP uses ofNone instead, so renaming a member of
        // RarityLevel breaks the link to its picture.
        var name = rarityLevel is >= RarityLevel.R and <= RarityLevel.SP ? string.Format(format, rarityLevel) : ofNone;
        // Names must match exactly, including case and the ".png" ending; without a match the
        // result is null.
        return sprites.FirstOrDefault(sprite => sprite.Name == name);
    }
}
