using Brenvale.Engine;
using Brenvale.Game.Activities.PuzzleModels;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Assets;

/// <summary>Finds the icons of goods, rewards and characters' heads.</summary>
public sealed class IconManager : InnerSingleton<IconManager>
{
    private const string HeadSheet = "TextureUI/PlayerInfo/PlayerIcon/PlayerIcon";
    private const string HeadPrefix = "icon_XYXY_";
    private const string Extension = ".png";

    private readonly Dictionary<int, string> dicCoinData = [];

    public string IconFilePath => "TextureUI/Icon/Icon";

    public void Init()
    {
        if (dicCoinData.Count > 0) return;
        foreach (var row in LocalModelManager.Instance.IconConfig_CoinInfo.GetAllBeans()) dicCoinData[row.Id] = row.IconName + Extension;
    }

    /// <summary>The name of the icon's sprite; empty for an unknown id.</summary>
    public string GetIconName(int iconId)
    {
        Init();
        return dicCoinData.GetValueOrDefault(iconId, "");
    }

    /// <summary>The name for gift items, whose lost-piece ticket looks different while the puzzle-model tower is released.</summary>
    public string GetIconName(IconId iconId)
    {
        var name = GetIconName((int)iconId);
        var isOther = iconId == IconId.LostPieceTicket && ClimbTowerPuzzleModelActivityManager.Instance.IsMustReleasePuzzle();
        return isOther ? name.Replace(Extension, "_a" + Extension) : name;
    }

    public Sprite? GetSpriteByIconId(int iconId) => GetSpriteByIconName(GetIconName(iconId));

    /// <summary>"icon_XYXY_ALICE2.png" names a character's second head; all other names are sprites of the icon sheet.</summary>
    public Sprite? GetSpriteByIconName(string iconName)
    {
        if (iconName == "") return null;
        var isHead = iconName.Contains(HeadPrefix) && iconName is not ("icon_XYXY_xyh.png" or "icon_XYXY_tishi.png");
        return isHead
            ? FindHead(iconName.Replace(HeadPrefix, "").Replace(Extension, ""))
            : ResourcesManager.FindSprite(IconFilePath, iconName);
    }

    /// <summary>A character with one head gives that for both; one without gives 0.</summary>
    public int GetCharacterHeadId(int characterId, bool isSecond) => LocalModelManager.Instance.PlayerHead_PlayerIcon.GetAllBeans()
        .Where(head => head.CharactorId == characterId).Take(isSecond ? 2 : 1).LastOrDefault()?.HeadId ?? 0;

    private Sprite? FindHead(string characterAndForm)
    {
        if (!Enum.TryParse<CharacterEnum>(characterAndForm.TrimEnd('1', '2'), out var character)) return null;
        var head = GetCharacterHeadId((int)character, isSecond: characterAndForm.EndsWith('2'));
        return ResourcesManager.FindSprite(HeadSheet, $"Icon{head}{Extension}");
    }
}
