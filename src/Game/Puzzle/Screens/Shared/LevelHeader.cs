using Brenvale.Engine;

namespace Brenvale.Game.Puzzle;

/// <summary>The name of the level, how many pieces of the current group are left, and the description of the finished model.</summary>
public sealed class LevelHeader : LevelScreenPart<LevelScreen>
{
    public Text Title = null!;
    public SceneObject Counter = null!;
    public Text Left = null!;
    public Text ModeDescribe = null!;
    public SceneObject Description = null!;

    public void Init(PieceTray tray)
    {
        tray.Changed.Add(() =>
            Left.Text = tray.Current is { } group ? Texts.Get(TextId.PiecesLeftOf, group.Left, group.Pieces.Count) : "");
        this.Listen(LanguageManager.LanguageChanged, RefreshLanguage);
        RefreshLanguage();
    }

    public void ShowCounter(bool isShown) => Counter.SetActive(isShown);

    public void ShowDescription(bool isShown)
    {
        Description.SetActive(isShown);
        RefreshDescription();
    }

    private void RefreshLanguage()
    {
        var (player, language) = (PlayerDataManager.Instance, LanguageManager.Instance);
        Title.Text = player.GetLevelDataById(Puzzle.CurrentLevel) is { } level ? language.GetInfoByLevelNameID(level.NameID) : "";
        RefreshDescription();
    }

    /// <summary>The table of descriptions is large, so it is not read before a description is in sight.</summary>
    private void RefreshDescription()
    {
        if (!Description.ActiveSelf) return;
        ModeDescribe.Text = LanguageManager.Instance.GetInfoByLevelDesID(PlayerDataManager.Instance.GetDescribeId(Puzzle.CurrentLevel));
    }
}
