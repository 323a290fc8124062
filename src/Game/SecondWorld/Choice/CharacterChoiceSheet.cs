/*
 * Holds what the choices of characters for scored levels share, while a subclass supplies the
 * demand, the start, the guide and the closing. ShowDemand fills the screen and sets up the
 * picker, whose Changed signal makes ShowScores work out the score again. The choice lives in the
 * picker until OnOkBtnCallBack copies it to SecondWorldManager together with the skip flag. Begin
 * is called after that, so it can rely on both.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Garden;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>
/// Chooses the characters for a scored level, and whether its building is skipped. Each kind of scored level brings its demand.
/// </summary>
public abstract class CharacterChoiceSheet : DataPanelBase
{
    public Text Title = null!;
    public FittingCharacters Fitting = null!;
    public PropertyShares Shares = null!;
    public ScoreLine Score = null!;
    public CharacterPicker Picker = null!;
    public Text ScoreParts = null!;
    public SceneObject NoOperateInfo = null!;
    public SceneObject OperateInfoObj = null!;
    public Text OperateTextInfo = null!;
    public Toggle SkipToggle = null!;
    public Button BtnOKObj = null!;
    public SceneObject GuideBtn = null!;

    protected static SecondWorldManager World => SecondWorldManager.Instance;

    protected abstract ChoiceDemand Demand { get; }

    /// <summary>How many main properties are listed with their percents at the most.</summary>
    protected virtual int MostShares => int.MaxValue;

    public override void Reset() => CancelCalls();

    public void OnOkBtnCallBack()
    {
        // An empty choice neither replaces the characters in the manager nor starts the level.
        if (Picker.Chosen.Count == 0)
        {
            HomeUi.Toast(TextId.CharacterChooseOne);
            return;
        }

        World.SetUpCharacterList(Picker.Chosen);
        World.IsAutoOperate = SkipToggle.IsOn;
        Begin();
    }

    public abstract void OnCloseBtnCallBack();

    protected override void OnCreated()
    {
        // The picker's Init ends by raising Changed, which gives the score its first values; that
        // is why ShowDemand doesn't call ShowScores itself.
        this.Listen(Picker.Changed, ShowScores);
        var garden = CivilizationTreeManager.Instance;
        // Demand is read again so that its terms carry the garden's new addition. ChangeTerms
        // keeps the chosen characters, where Init would clear them.
        this.Listen(garden.Changed, () => Picker.ChangeTerms(Demand.Terms));
    }

    /// <summary>Starts the level with the chosen characters.</summary>
    protected abstract void Begin();

    /// <summary>Tells how a better score is reached.</summary>
    protected abstract void OnGuideBtnClickBack();

    protected void ShowDemand()
    {
        var demand = Demand;
        Title.Text = DescriptionPage.NameOf(demand.Level);
        Fitting.Show(demand.Terms.Shares);
        Shares.Show(demand.Terms.Shares, MostShares);
        // Skipping has to be chosen anew each time the demand is shown.
        SkipToggle.IsOn = false;
        // Building is a whole number, so exactly one of the two infos shows: 0 gives the first, 1
        // or more the second.
        NoOperateInfo.SetActive(demand.Building < 1);
        OperateInfoObj.SetActive(demand.Building > 0);
        OperateTextInfo.Text = Texts.Get(TextId.SkipBuilding, demand.Building);
        Picker.Init(demand.Terms, demand.Places);
    }

    protected void OnInfoBtnClickBack() =>
        UIManager.Instance.ShowUIWithInputData(GameState.CharacterChoiceSkipTipsPanel, UIGroup.SECOND, Demand.Building);

    private void ShowScores()
    {
        var (demand, chosen) = (Demand, Picker.Chosen);
        BtnOKObj.IsFaded = chosen.Count == 0;
        // Each score is rounded up before adding: 100.2 and 200.5 make 101 + 201 = 302, not 301.
        // The scores are those that the picker's listings stored in the manager.
        var total = chosen.Sum(id => (int)MathF.Ceiling(World.GetCharacterTotalScore(id)));
        // The garden adds to each character, so an addition of 50.4 with two chosen gives 100.8,
        // shown as 101.
        var ofGarden = (int)MathF.Round(demand.Terms.Garden * chosen.Count);
        Score.Show(total, demand.Recommended);
        var garden = Texts.Get(TextId.GardenOf, ((CTreeMainPropertiesType)demand.Property).Name);
        // The characters' part is the rest of the total, so both parts always add up to the score
        // line: 302 with 101 from the garden leaves 201.
        ScoreParts.Text = $"{Texts.Get(TextId.LabelledValue, garden, Texts.Number(ofGarden))}   "
            + Texts.Labelled(TextId.SaveCharacters, Texts.Number(total - ofGarden));
    }
}
