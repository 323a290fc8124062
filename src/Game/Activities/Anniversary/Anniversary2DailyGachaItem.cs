/*
 * Shows the kit and character featured in the daily gacha and leads to its panel. Everything is
 * read from the manager's Banner once, in OnStart, so a later change of banner does not show on a
 * living copy. The kit and the character are looked up separately, and either lookup may find
 * nothing.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.DailyGacha;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.Anniversary;

/// <summary>The parade's way to the daily gacha, with the kit and the character that are featured there.</summary>
public sealed class Anniversary2DailyGachaItem : Component
{
    private const int ReportNumber = 6;

    public RewardPicture KitBgImg = null!;
    public RewardPicture CharacterImg = null!;
    public Text KitNameText = null!;
    public Image RarityImg = null!;
    public TagController TagBg = null!;

    private static DailyGachaManager Daily => DailyGachaManager.Instance;

    public void OnGoBtnClick()
    {
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.aniversary_second_click, ReportNumber);
        UIManager.Instance.GoTo(GameState.DailyGachaPanel);
    }

    protected override void OnStart()
    {
        // When nothing is featured the object hides itself, and the banner is not read at all.
        Owner.SetActive(Daily.IsUpActivated());
        if (!Owner.ActiveSelf) return;

        var character = CharacterDataManager.Instance.GetCharacterDataById(Daily.Banner.CharId);
        KitBgImg.ShowKit((Kit)Daily.Banner.KitId);
        RarityImg.Sprite = RarityManager.Instance.GetKitRarityMidIconSpriteByKit((Kit)Daily.Banner.KitId);
        // The tag needs the kit's attribute, so it is left alone if the player data does not know
        // the kit.
        if (PlayerDataManager.Instance.GetKitDataById((Kit)Daily.Banner.KitId) is { } kit) TagBg.SetData(kit.Attribute);
        // Without a character the text would end in an empty second line, which TrimEnd removes.
        KitNameText.Text = $"{LevelNames.Of((Kit)Daily.Banner.KitId)}\n{character?.GetName()}".TrimEnd();
        if (character is not null) CharacterImg.ShowFullBody(character);
        CharacterImg.Owner.SetActive(character is not null);
    }
}
