using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Home;

/// <summary>Shows the card of the character that is its input, and leads to it or to where it is exchanged.</summary>
public sealed class ExchangeCharactorPanel : DataPanelBase
{
    private const float GuideDelay = 0.3f;
    private const int PurpleRarity = 2;

    public SceneObject blueBg = null!;
    public SceneObject purpleBg = null!;
    public Image charactorImg = null!;
    public Text nameText = null!;
    public TagController tagLabel = null!;
    public SceneObject knowledge = null!;
    public Text knowledgeText = null!;
    public SceneObject level = null!;
    public Text levelText = null!;
    public CharactorStars stars = null!;
    public Sprite? neutralPicture;

    private CharacterEnum m_CurrentCharacterEnum;
    private BundlePicture? picture;

    private static UIManager Ui => UIManager.Instance;

    private CharactorData? Character => CharactorDataManager.Instance.GetCharactorDataById((int)m_CurrentCharacterEnum);

    public override void Init(object? data)
    {
        if (data is CharacterEnum character) m_CurrentCharacterEnum = character;
    }

    public override void Reset()
    {
    }

    public void GotoBtnClickCallback()
    {
        // The dialog has no other way out, so it also closes without a character.
        if (Character is not { } character) Close();
        else if (character.IsUnLocked()) GoToCharacter();
        else GoToExchange();
    }

    protected override void OnStart()
    {
        var character = Character;
        var isOwned = character?.IsUnLocked() == true;
        foreach (var item in (SceneObject[])[level, knowledge, stars.Owner]) item.SetActive(isOwned);
        if (character is null) return;
        nameText.Text = character.GetName();
        tagLabel.SetData(character.SpecailId);
        purpleBg.SetActive(character.RarityLevel == PurpleRarity);
        blueBg.SetActive(!purpleBg.ActiveSelf);
        picture = new BundlePicture(charactorImg, neutralPicture);
        picture.Show(CharactorPictures.Card(character));
        if (!isOwned) return;
        (levelText.Text, knowledgeText.Text) = (Texts.Get(TextId.KitCharacterLevel, character.CurrentLevel), $"+{character.CurView}");
        stars.InitCharactorStars(m_CurrentCharacterEnum, 0.8f, true, -1);
    }

    protected override void OnDestroyed() => picture?.Release();

    private static void Close() => Ui.HideUI(GameState.ExchangeCharactorPanel);

    private void GoToCharacter()
    {
        Close();
        Ui.ShowCharactorsPanelByEnterType((int)m_CurrentCharacterEnum);
        Ui.ShowUIWithInputData(GameState.CharactorGuidePanel, UIGroup.FIRST, m_CurrentCharacterEnum);
        GuideMgr.Instance.FinishModuleStep("Guide_ExchangeCharactor", 1);
    }

    private void GoToExchange()
    {
        HomeUi.Close(GameState.MainUI);
        Ui.ShowUI(GameState.MyWorld);
        CancelCalls(ContinueGuide);
        CallLater(ContinueGuide, GuideDelay);
    }

    private void ContinueGuide()
    {
        App.Current.World.FindComponent<MyWorldGuides>()?.On_GuideExchangeCharactor();
        Close();
    }
}
