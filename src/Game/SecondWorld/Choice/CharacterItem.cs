using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;

namespace Brenvale.Game.SecondWorld;

/// <summary>A character that can be chosen for a scored level.</summary>
public sealed class CharacterItem : Component
{
    public SceneObject m_blueBg = null!;
    public SceneObject m_purpleBg = null!;
    public CharacterPortrait m_roleImg = null!;
    public Text m_roleNameTxt = null!;
    public Text m_LevelText = null!;
    public CharactorStars m_StarsObj = null!;
    public TagController m_SpecialImg = null!;
    public SceneObject m_SelectedImgObj = null!;
    public SceneObject m_RecommendObj = null!;

    /// <summary>Covers a character that can't come now.</summary>
    public SceneObject m_canNotSelectedObj = null!;

    private Action<int>? onTap;

    public CharactorData? currentData { get; private set; }

    public void Show(CharactorData character, CharacterCardState state, Action<int> onTap)
    {
        (currentData, this.onTap) = (character, onTap);
        var isBlocked = state.HasFlag(CharacterCardState.Blocked);
        m_purpleBg.SetActive(character.rarityLevel == CharactorRarityLevel.SSR);
        m_blueBg.SetActive(!m_purpleBg.ActiveSelf);
        m_roleImg.Show(isBlocked ? CharactorPictures.GrayCard(character) : CharactorPictures.Card(character, character.CharactorLevel));
        m_roleNameTxt.Text = character.GetName();
        m_LevelText.Text = Texts.Get(TextId.KitCharacterLevel, character.CurrentLevel);
        m_StarsObj.InitCharactorStars(character.characterEnum, 0.6f, isShowBg: true);
        m_SpecialImg.SetData(character.SpecailId);
        m_SelectedImgObj.SetActive(state.HasFlag(CharacterCardState.Chosen));
        m_RecommendObj.SetActive(state.HasFlag(CharacterCardState.Recommended));
        m_canNotSelectedObj.SetActive(isBlocked);
    }

    public void OnCharacterItemClick()
    {
        if (m_canNotSelectedObj.ActiveSelf) HomeUi.Toast(TextId.CharacterNotHere);
        else if (currentData is not null) onTap?.Invoke(currentData.Id);
    }
}
