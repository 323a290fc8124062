using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Player;
using Brenvale.Game.Ui;

namespace Brenvale.Game.Activities.Championships;

/// <summary>The ways to a model that the player lacks: the pack, and the city or kit where it is found. Its data is the level.</summary>
public sealed class PuzzleHowToGetNeedDialog : DataPanelBase
{
    public RewardPicture iconImage = null!;
    public Text itemNameText = null!;
    public PuzzleHowToGetItem Way = null!;

    private static PlayerDataManager Player => PlayerDataManager.Instance;

    public override void Init(object? data)
    {
        var level = data as PuzzleName? ?? PuzzleName.None;
        iconImage.ShowLevel(level);
        itemNameText.Text = LevelNames.Of(level);
        Way.ShowCopies(WaysTo(level), (row, way) => row.Show(way.Name, way.Go));
    }

    public override void Reset()
    {
    }

    private static IEnumerable<(string Name, Action Go)> WaysTo(PuzzleName level)
    {
        var manager = ChampionshipsManager.Instance;
        if (manager.IsActivedNotDelay() && !manager.GetIsBuySaleGift())
            yield return (Texts.Get(TextId.EventPack), () => ChampionshipsSaleGiftPanel.Open());

        var (city, kit) = (Player.GetPuzzleCity(level), Player.GetKitByPuzzleName(level));
        var place = new SearchLevelNodeData { m_level = level, m_city = city, m_kit = kit };
        if (SearchLevelNodeScript.PlaceOf(place) is { } name) yield return (name, () => GoTo(place));
    }

    private static void GoTo(SearchLevelNodeData place)
    {
        OverallActivityManager.Instance.ExitOverallActivityPanel();
        SearchLevelNodeScript.GoTo(place);
    }

    private void OnCloseBtnCallBack() => HomeUi.Close(GameState.PuzzleHowToGetNeedDialog);
}
