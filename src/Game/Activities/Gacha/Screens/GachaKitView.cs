using Brenvale.Engine;
using Brenvale.Game.Activities.Draws;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Gacha;

/// <summary>One of the gacha's kits with its character, in whichever of these parts the template has.</summary>
public sealed class GachaKitView : Component
{
    public Text KitNameText = null!;
    public Image RarityImg = null!;
    public RewardPicture? KitImage;
    public RewardPicture? RoleImg;
    public Text? RoleNameText;
    public TagController? TagBg;

    /// <summary>How many of the kit's models the player has.</summary>
    public Text? OwnedText;

    /// <summary>Shown for a character with two forms.</summary>
    public SceneObject? TipInfoObj;

    public Kit Kit { get; private set; }

    /// <summary>Fills the views below an object with the gacha's kits, and hides those that are left over.</summary>
    public static void ShowAll(SceneObject parent, IReadOnlyList<int>? kits = null)
    {
        kits ??= GachaManager.Instance.KitIds;
        foreach (var (index, child) in parent.Children.Index())
        {
            child.SetActive(index < kits.Count);
            if (index < kits.Count) child.Get<GachaKitView>()!.Show((Kit)kits[index]);
        }
    }

    public void Show(Kit kit)
    {
        Kit = kit;
        KitNameText.Text = LevelNames.Of(kit);
        RarityImg.Sprite = RarityManager.Instance.GetKitRarityMidIconSpriteByKit(kit);
        KitImage.OrNone()?.ShowKit(kit);
        if (PlayerDataManager.Instance.GetKitDataById(kit) is { } data) TagBg.OrNone()?.SetData(data.Attribute);

        var owned = $"{PrizeBooking.UnlockedCount(kit)}/{PlayerDataManager.Instance.GetKitLevelList(kit).Count}";
        OwnedText.OrNone()?.Text = Texts.Labelled(TextId.KitModels, owned);

        var gacha = GachaManager.Instance;
        ShowCharacter(CharacterDataManager.Instance.GetCharacterDataById(gacha.Chars.ElementAtOrDefault(gacha.KitIds.IndexOf((int)kit))));
    }

    private void ShowCharacter(CharacterData? character)
    {
        RoleImg.OrNone()?.Owner.SetActive(character is not null);
        RoleNameText.OrNone()?.Text = character?.GetCommonName() ?? "";
        TipInfoObj.OrNone()?.SetActive(character is { IsLevelCharacter: true });
        if (character is not null)
            RoleImg.OrNone()?.ShowBundle(CharacterPictures.FullBody(character), CharacterPictures.FullBody(character));
    }
}
