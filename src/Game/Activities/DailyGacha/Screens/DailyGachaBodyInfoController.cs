/*
 * Shows one kit as a card, on the carousel and on the daily poster. InitData fills in the
 * pictures, name, rarity and tag, and ShowAsFeatured adds the mark and the time. They must run in
 * that order, because InitData switches the mark off.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.DailyGacha;

/// <summary>A kit and its character on the stage.</summary>
public sealed class DailyGachaBodyInfoController : Component
{
    public Image ActivityBg = null!;
    public RewardPicture KitImg = null!;
    public RewardPicture RoleImg = null!;
    public Text KitNameText = null!;
    public Image RarityImg = null!;
    public TagController KitTag = null!;
    public SceneObject Featured = null!;
    public Text ActivityTimeText = null!;

    [NotStored]
    public Kit Kit { get; private set; }

    public void InitData(int kitId, int characterId)
    {
        Kit = (Kit)kitId;
        Featured.SetActive(false);
        // For an unknown kit the earlier pictures and texts stay, though Kit has already changed
        // and the mark is off.
        if (PlayerDataManager.Instance.GetKitDataById(Kit) is not { } kit) return;

        var character = CharacterDataManager.Instance.GetCharacterDataById(characterId);
        ActivityBg.Sprite = DailyGachaPictures.Backdrop(Kit);
        KitImg.ShowKit(Kit);
        RoleImg.ShowFullBody(character);
        // Multiplying by (0, 1) clears x and keeps y, so (120, 40) becomes (0, 40) when no
        // character stands beside the kit.
        if (character is null) KitImg.Owner.Rect!.AnchoredPosition *= Vector2.UnitY;
        KitNameText.Text = Texts.Get(kit.KitNameID) + (character is null ? "" : $" · {character.GetName()}");
        RarityImg.Sprite = RarityManager.Instance.GetRoleRarityMidIconSprite(kit.KitRarityLevel);
        KitTag.SetData(kit.Attribute);
    }

    /// <summary>Marks the kit as the one with the better chance, with its days or, during an extension, the time left.</summary>
    public void ShowAsFeatured(DrawPeriod period, int extensionSeconds = 0)
    {
        Featured.SetActive(true);
        // A countdown left from an earlier call would write over the new text, so it is stopped
        // first. An extension goes before the period: 3600 seconds show an hour running down, 0
        // shows the last day.
        ActivityTimeText.Owner.Get<Countdown>()?.Stop();
        if (extensionSeconds > 0) Countdown.Show(ActivityTimeText, Deadline.In(TimeSpan.FromSeconds(extensionSeconds)), TimeLeft);
        else ActivityTimeText.Text = period.LastDay;
    }

    private static string TimeLeft(long seconds) =>
        seconds > 0 ? $"{Texts.Get(TextId.DailyDrawTimeLeft)} {U2TimeUtils.CommonTimeFormat(seconds)}" : Texts.Get(TextId.KitActivityEnded);
}
