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
        var reveal = GetCharactorManager.Instance;
        if (CharactorDataManager.Instance.GetCharactorDataById(reveal.CurrentCharactor) is not { } character) return;

        var isSecond = reveal.CurrentCharactorLevel == CharactorLevel.Second;
        Headline.Text = Texts.Get(isSecond ? TextId.CharacterNewForm : TextId.CharacterNew);
        CharacterName.Text = character.GetName(isSecond ? CharactorLevel.Second : CharactorLevel.None);
        Story.Text = LanguageManager.Instance.GetInfoByID(character.BaseInfoId);
        Rarity.Text = character.rarityLevel.ToString();
        SsrPlate.SetActive(character.rarityLevel == CharactorRarityLevel.SSR);
    }

    private void OnBgClickCallBack()
    {
        UIManager.Instance.HideUI(GameState.CharactorGetTipsPanel);
        GetCharactorManager.Instance.ExitGetCharactorState();
    }
}
