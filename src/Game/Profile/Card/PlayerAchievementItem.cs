/*
 * Draws one achievement card from the viewed player's data and explains it on a tap. Init stores
 * the type and tip that OnDetailsBtnClick uses later. The optional fields decide the layout:
 * whatever is not set is skipped, so one class serves both lists.
 */
using Brenvale.Engine;
using Brenvale.Game.Arena;
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>One achievement card. The details list gives it a name and a medal's ring, the overview a first-tap marker.</summary>
public sealed class PlayerAchievementItem : Component
{
    /// <summary>
    /// Kept in the account's store, so after the first tap the marker stays hidden on later
    /// openings too.
    /// </summary>
    private static readonly StoredBool IsArenaTipBtnClick = new("IsArenaTipBtnClick", KeyStore.Account);

    public Image Icon = null!;
    public Text ProgressText = null!;
    public Text? NameText;
    public Image? Fill;
    public SceneObject? CompleteMark;
    public Color MissingColor = Color.White;
    public SceneObject? DetailsObj;

    private AchievementCardType type;
    private string tip = "";

    public void Init(AchievementCard_AchievementCard card)
    {
        (type, tip) = ((AchievementCardType)card.Type, Viewed.GetAchievementTip(card));
        var count = Viewed.GetCurCollectNum(type, out var total);
        ProgressText.Text = total > 0 ? $"{count}/{total}" : "–";
        // Only an item with a ring turns grey at 0; without one the icon keeps its normal look.
        var isMissing = Fill != null && count == 0;
        Icon.Sprite = Viewed.GetAchievementIconSprite(type, isGray: isMissing);
        Icon.Color = isMissing ? MissingColor : Color.White;
        if (NameText != null) NameText.Text = Texts.Get(card.NameDesId);
        // Capped at 1, as the count may exceed the total; a total of 0 divides by 1.
        if (Fill != null) Fill.FillAmount = Math.Min(count / (float)Math.Max(total, 1), 1);
        CompleteMark.OrNone()?.SetActive(total > 0 && count >= total);
        DetailsObj.OrNone()?.SetActive(type == AchievementCardType.ArenaTier && Viewed.IsFromMyself()
            && ArenaManager.Instance.IsOpen() == ArenaOpenState.OPEN && !IsArenaTipBtnClick.Value);
    }

    public void OnDetailsBtnClick()
    {
        if (DetailsObj != null && type == AchievementCardType.ArenaTier)
        {
            DetailsObj.SetActive(false);
            IsArenaTipBtnClick.Value = true;
        }

        // The marker is cleared even when the open look editor suppresses the tip.
        if (!Panels.IsOpenPanel(GameState.PlayerHeadPortrait)) WorldCard.OrNone()?.Tip.Show(tip, Owner);
    }
}
