/*
 * Fills in the caption of a character's reveal from the manager's current character and form. It
 * reads them once, on creation, so both must be set before the panel opens. A tap hides the panel
 * and then lets the manager choose the next state.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>Names the character that has just appeared; a tap anywhere leaves the scene.</summary>
public sealed class CharactorGetTipsPanel : Component
{
    public Text Headline = null!;
    public Text CharacterName = null!;
    public Text Story = null!;
    public SceneObject SsrPlate = null!;
    public Text Rarity = null!;

    protected override void OnCreated()
    {
        var reveal = GetCharacterManager.Instance;
        if (CharacterDataManager.Instance.GetCharacterDataById(reveal.CurrentCharacter) is not { } character) return;

        // First and None are treated alike: both give the headline for a new character and the
        // name under None.
        var isSecond = reveal.CurrentCharacterLevel == CharacterForm.Second;
        Headline.Text = Texts.Get(isSecond ? TextId.CharacterNewForm : TextId.CharacterNew);
        CharacterName.Text = character.GetName(isSecond ? CharacterForm.Second : CharacterForm.None);
        Story.Text = LanguageManager.Instance.GetInfoByID(character.BaseInfoId);
        Rarity.Text = character.Rarity.ToString();
        SsrPlate.SetActive(character.Rarity == CharacterRarityLevel.SSR);
    }

    private void OnBgClickCallBack()
    {
        UIManager.Instance.HideUI(GameState.CharactorGetTipsPanel);
        GetCharacterManager.Instance.ExitGetCharacterState();
    }
}
