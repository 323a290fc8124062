using Brenvale.Engine;
using Brenvale.Game.Activities.Board;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Puzzle;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.SecondWorld;

/// <summary>Chooses the characters for a level of the second world, and whether its building is skipped.</summary>
public sealed class CharacterChoicePanel : DataPanelBase
{
    public Text Title = null!;
    public PropertyShares Shares = null!;
    public ScoreLine Score = null!;
    public CharacterPicker Picker = null!;
    public Text FlowerNameText = null!;
    public Text FlowerScoreText = null!;
    public Text CharacterScoreText = null!;
    public SceneObject NoOperateInfo = null!;
    public SceneObject OperateInfoObj = null!;
    public Text OperateTextInfo = null!;
    public Toggle SkipToggle = null!;
    public SceneObject btnOKObj = null!;
    public SceneObject GuideBtn = null!;

    private CharacterChoice choice = new(PuzzleName.None);
    private CharacterChoiceGuides? guides;

    private static SecondWorldManager World => SecondWorldManager.Instance;

    private PuzzleName Level => choice.Level;

    public override void Init(object? data)
    {
        choice = data as CharacterChoice ?? choice;
        var building = World.GetLevel(Level)?.operateScore ?? 0;
        Title.Text = DescriptionPage.NameOf(Level);
        Shares.Show(World.GetLevelPropertyAdd(Level));
        SkipToggle.IsOn = false;
        NoOperateInfo.SetActive(building < 1);
        OperateInfoObj.SetActive(building > 0);
        OperateTextInfo.Text = Texts.Get(TextId.SkipBuilding, building);
        Picker.Init(World.GetCharacterTerms(Level), World.GetRoleCountByPuzzleName(Level));
        (guides = new(this, Level)).Start();
    }

    public override void Reset() => CancelCalls();

    public void OnOkBtnCallBack()
    {
        if (Picker.Chosen.Count == 0)
        {
            HomeUi.Toast(TextId.CharacterChooseOne);
            return;
        }

        World.SetUpCharacterList(Picker.Chosen);
        World.isAutoOperate = SkipToggle.IsOn;
        if (!choice.IsReplay) SecondWorldPuzzleManager.Instance.StartPuzzle(Level);
        else if (SkipToggle.IsOn) SendSkipped();
        else Replay();
    }

    public void OnCloseBtnCallBack()
    {
        if (UIManager.Instance.IsOpenPanel(GameState.GuideForcePanel)) return;
        if (choice.IsReplay) World.IsThreeStarReplay = false;
        Close();
    }

    protected override void OnCreated()
    {
        this.Listen(h => Picker.Changed += h, h => Picker.Changed -= h, ShowScores);
        var garden = CivilizationTreeManager.Instance;
        this.Listen(h => garden.Changed += h, h => garden.Changed -= h, () => Picker.ChangeTerms(World.GetCharacterTerms(Level)));
    }

    private static void Close() => UIManager.Instance.HideUI(GameState.CharacterChoicePanel);

    private void OnGuideBtnClickBack() =>
        UIManager.Instance.ShowUIWithInputData(GameState.CharacterChoiceGuidePanel, UIGroup.SECOND, Level);

    private void OnInfoBtnClickBack() => UIManager.Instance.ShowUIWithInputData(
        GameState.CharacterChoiceSkipTipsPanel, UIGroup.SECOND, World.GetLevel(Level)?.operateScore ?? 0);

    private void ShowScores()
    {
        var property = SecondWorldManager.MainPropertyOf(Level);
        var chosen = Picker.Chosen;
        Score.Show(chosen.Sum(id => (int)MathF.Ceiling(World.GetCharacterTotalScore(id))), World.GetRecommendedScore(Level));
        FlowerNameText.Text = Texts.Get(TextId.GardenOf, ((CTreeMainPropertiesType)property).Name);
        FlowerScoreText.Text = $"{World.GetGardenAddition(property) * chosen.Count}";
        CharacterScoreText.Text = $"{chosen.Sum(id => (int)MathF.Ceiling(World.GetCharacterScore(id)))}";
    }

    /// <summary>The result screen below shows the new result and closes this one.</summary>
    private void SendSkipped() =>
        SecondWorldPuzzleManager.Instance.SendRequestResultData(isSkipped: true, SecondWorldResultPanel.Receive);

    private void Replay()
    {
        UIManager.Instance.HideUI(GameState.SecondWorldResultPanel);
        SecondWorldPuzzleManager.Instance.ResetCountData();
        Close();
        PuzzleManager.Instance.Replay();
    }
}
