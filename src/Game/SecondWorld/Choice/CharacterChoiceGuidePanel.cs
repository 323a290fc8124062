/*
 * Explains what one level wants and offers ways to get it. Init takes the level as a PuzzleName
 * and fills the picture, the recommended score, the shares, the garden's progress and a copy of
 * the hidden row for each recommended character. The player leaves to the garden or to a
 * character, and both ways close this panel first. The way to a character also closes the choice
 * of characters behind it.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Garden;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>Tells what a level of the second world asks for, and leads to the characters and the garden that can give it.</summary>
public sealed class CharacterChoiceGuidePanel : DataPanelBase
{
    public RewardPicture LevelPicture = null!;
    public Text RecommendValText = null!;
    public PropertyShares Shares = null!;
    public SceneObject Garden = null!;
    public Image GardenPicture = null!;
    public Text GardenNameText = null!;
    public Text GardenLvText = null!;
    public Image GardenFill = null!;
    public Color Good;
    public Color Bad;

    /// <summary>Hidden; every recommendation is a copy of it.</summary>
    public CharacterChoiceGuideItem Role = null!;

    private static SecondWorldManager World => SecondWorldManager.Instance;

    public override void Init(object? data)
    {
        // Without a PuzzleName or a known level nothing is filled, and the panel keeps what it
        // showed before.
        if (data is not PuzzleName level || World.GetLevel(level) is not { } row) return;
        var property = SecondWorldManager.MainPropertyOf(level);
        LevelPicture.ShowLevel(level);
        RecommendValText.Text = Texts.Number(World.GetRecommendedScore(level));
        Shares.Show(row.PropertyAdd);
        ShowGarden((CTreeMainPropertiesType)property, World.GetGardenLevel(property), row.RecommendedFlower);
        Role.ShowCopies(new CharacterRecommendation(level).List(), (copy, role) => copy.Show(role, GoToCharacter));
    }

    public override void Reset()
    {
    }

    private void OnCloseBtnCallBack() => HomeUi.Close(GameState.CharacterChoiceGuidePanel);

    private void OnGardenBtnClickCallBack()
    {
        OnCloseBtnCallBack();
        UIManager.Instance.ShowCivilizationTree();
    }

    private static void GoToCharacter(int character)
    {
        // With the result screen open the player is still in a level, so the character's screen is
        // handed to LeaveLevelFor as a callback; otherwise it opens at once.
        var isAfterLevel = UIManager.Instance.IsOpenPanel(GameState.SecondWorldResultPanel);
        HomeUi.Close(GameState.CharacterChoiceGuidePanel, GameState.CharacterChoicePanel);
        if (isAfterLevel) UpScoreDialog.LeaveLevelFor(ShowCharacter);
        else ShowCharacter();

        void ShowCharacter() => UIManager.Instance.ShowCharactersPanelByEnterType(character);
    }

    private void ShowGarden(CTreeMainPropertiesType property, int level, int recommended)
    {
        // A level without a garden property hides the whole block; the parts below are filled all
        // the same.
        Garden.SetActive(property != CTreeMainPropertiesType.NONE);
        GardenPicture.Sprite = property.Picture;
        GardenNameText.Text = Texts.Get(TextId.GardenOf, property.Name);
        GardenLvText.Text = recommended > 0
            ? $"{Texts.Get(TextId.KitCharacterLevel, level)} / {Texts.Get(TextId.KitCharacterLevel, recommended)}"
            : Texts.Get(TextId.KitCharacterLevel, level);
        GardenLvText.Color = level >= recommended ? Good : Bad;
        // Level 3 of 5 fills 0.6 and level 5 fills 1. A recommendation of 0 is met by level 0, so
        // it isn't divided by.
        GardenFill.FillAmount = level >= recommended ? 1 : (float)level / recommended;
    }
}
