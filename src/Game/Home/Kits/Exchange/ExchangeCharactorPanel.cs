/*
 * Presents one character and a button whose effect depends on whether the player owns it. Init
 * keeps the character given as input and OnStart fills the card from it, so the input has to
 * arrive first. The button leads to the character if it is unlocked and to the world screen with
 * its exchange guide if it is not.
 */
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Home;

/// <summary>Shows the card of the character that is its input, and leads to it or to where it is exchanged.</summary>
public sealed class ExchangeCharactorPanel : DataPanelBase
{
    private const float GuideDelay = 0.3f;
    private const int PurpleRarity = 2;

    public SceneObject BlueBg = null!;
    public SceneObject PurpleBg = null!;
    public Image CharacterImg = null!;
    public Text NameText = null!;
    public TagController TagLabel = null!;
    public SceneObject Knowledge = null!;
    public Text KnowledgeText = null!;
    public SceneObject Level = null!;
    public Text LevelText = null!;
    public CharacterStars Stars = null!;
    public Sprite? NeutralPicture;

    private CharacterEnum currentCharacterEnum;
    private BundlePicture? picture;

    private static UIManager Ui => UIManager.Instance;

    /// <summary>
    /// Looked up anew on each read, so the button acts on the present unlock state and not on the
    /// one drawn at the start.
    /// </summary>
    private CharacterData? Character => CharacterDataManager.Instance.GetCharacterDataById((int)currentCharacterEnum);

    public override void Init(object? data)
    {
        // Input of another type is ignored, and the field keeps its value.
        if (data is CharacterEnum character) currentCharacterEnum = character;
    }

    public override void Reset()
    {
    }

    public void GotoBtnClickCallback()
    {
        // The dialog has no other way out, so it also closes without a character.
        if (Character is not { } character) Close();
        else if (character.IsUnlocked()) GoToCharacter();
        else GoToExchange();
    }

    protected override void OnStart()
    {
        var character = Character;
        var isOwned = character?.IsUnlocked() == true;
        // Set before the return for a missing character, so that level, knowledge and stars are
        // hidden in that case too.
        foreach (var item in (SceneObject[])[Level, Knowledge, Stars.Owner]) item.SetActive(isOwned);
        if (character is null) return;
        NameText.Text = character.GetName();
        TagLabel.SetData(character.SpecialId);
        PurpleBg.SetActive(character.RarityLevel == PurpleRarity);
        // Follows from the line above, so one of the two backgrounds is on: purple for rarity 2,
        // blue for the others.
        BlueBg.SetActive(!PurpleBg.ActiveSelf);
        // Kept in a field for OnDestroyed to release; it stays null when there was no character.
        picture = new BundlePicture(CharacterImg, NeutralPicture);
        picture.Show(CharacterPictures.Card(character));
        if (!isOwned) return;
        (LevelText.Text, KnowledgeText.Text) = (Texts.Get(TextId.KitCharacterLevel, character.CurrentLevel), $"+{character.CurView}");
        Stars.InitCharacterStars(currentCharacterEnum, 0.8f, true, -1);
    }

    protected override void OnDestroyed() => picture?.Release();

    private static void Close() => Ui.HideUI(GameState.ExchangeCharactorPanel);

    private void GoToCharacter()
    {
        Close();
        Ui.ShowCharactersPanelByEnterType((int)currentCharacterEnum);
        Ui.ShowUIWithInputData(GameState.CharactorGuidePanel, UIGroup.FIRST, currentCharacterEnum);
        // The guide step is finished only on this path, where the player already owns the
        // character.
        GuideMgr.Instance.FinishModuleStep("Guide_ExchangeCharactor", 1);
    }

    private void GoToExchange()
    {
        HomeUi.Close(GameState.MainUI);
        Ui.ShowUI(GameState.MyWorld);
        // The dialog stays open during the delay, so the button can be pressed again. Dropping the
        // call that still waits makes the guide run once, counted from the last press.
        CancelCalls(ContinueGuide);
        CallLater(ContinueGuide, GuideDelay);
    }

    private void ContinueGuide()
    {
        // If the world has no such component the guide is skipped, but the dialog still closes.
        App.Current.World.FindComponent<MyWorldGuides>()?.TryGuideExchange();
        Close();
    }
}
