using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Lottery;

/// <summary>A character of the lottery with portrait, name, rarity and tag.</summary>
public sealed class CharacterLotteryRoleItem : Component
{
    public RewardPicture RoleImage = null!;
    public Text NameText = null!;
    public Image RarityIconImg = null!;
    public TagController RoleTag = null!;
    public Image RarityBg = null!;
    public SceneObject SelectedImage = null!;

    /// <summary>The portrait's ground below the rarity SSR; the template has that of the others.</summary>
    public Color CommonColor;

    private Action? onClick;

    public void Show(CharacterData character, bool isSelected = false, Action? onClick = null)
    {
        this.onClick = onClick;
        var portrait = CharacterPictures.Header(character, CharacterForm.Second);
        RoleImage.ShowBundle(portrait, portrait);
        NameText.Text = character.GetCommonName();
        RarityIconImg.Sprite = RarityManager.Instance.GetKitRarityIconSpriteByRarityLevel((RarityLevel)character.RarityLevel);
        RoleTag.SetData(character.SpecialId);
        if ((RarityLevel)character.RarityLevel < RarityLevel.SSR) RarityBg.Color = CommonColor;
        SelectedImage.SetActive(isSelected);
    }

    public void OnBtnClick() => onClick?.Invoke();
}
