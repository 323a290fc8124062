/*
 * Fills the card of one token source with its activity, its kit and the player's progress in it,
 * and with the kit's rarity and character where these exist.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.LimitedCollect;

/// <summary>The card of one source: its kit, how much of it the player has, and its character.</summary>
public sealed class LimitedCollectKitDetailsItem : Component
{
    public Text ActivityNameText = null!;
    public Text KitNameText = null!;
    public RewardPicture KitImage = null!;
    public RewardPicture CharacterImage = null!;
    public Image RarityImage = null!;
    public Image Fill = null!;
    public Text ProgressText = null!;

    public void Init(LimitedCollectActivityData source)
    {
        var (player, kit) = (PlayerDataManager.Instance, (Kit)source.kitId);
        // These give the bar its length: 3 of 10 levels fill 0.3, and more than all are capped at
        // 1. A kit without levels counts as full, which also avoids dividing by zero.
        var (unlocked, count) = (player.GetKitLockLevelCountByKitIncludeVip(kit), player.GetKitLevelCount(kit));
        KitImage.ShowKit(kit);
        (ActivityNameText.Text, KitNameText.Text) = (Texts.Get(source.NameId), LevelNames.Of(kit));
        (ProgressText.Text, Fill.FillAmount) = (KitLook.Unlocked(unlocked, count), count == 0 ? 1 : Math.Min((float)unlocked / count, 1));
        RarityImage.Sprite = RarityManager.Instance.GetKitRarityIconSpriteByKit(kit);
        RarityImage.Owner.SetActive(RarityImage.Sprite != null);
        // An id of 0 or less stands for no character, and the picture is then hidden.
        ShowCharacter(source.chaId > 0 ? CharacterDataManager.Instance.GetCharacterDataById(source.chaId) : null);
    }

    private void ShowCharacter(CharacterData? character)
    {
        // Comparing with true lets a missing character count as one that is not open.
        CharacterImage.Owner.SetActive(character?.IsOpen() == true);
        if (character?.IsOpen() != true) return;

        // An unlocked character appears as it looks at its present level, a locked one in grey.
        var name = character.IsUnlocked()
            ? CharacterPictures.Bust(character, character.CharacterLevel)
            : CharacterPictures.GrayBust(character);
        CharacterImage.ShowBundle(name, name);
    }
}
