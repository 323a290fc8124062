/*
 * Resolves the level in its data to the open ways and draws a row for each, or the no-way text
 * when none is open.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.Championships;

/// <summary>The ways to a model that the player lacks. Its data is the level.</summary>
public sealed class PuzzleHowToGetNeedDialog : DataPanelBase
{
    public RewardPicture IconImage = null!;
    public Text ItemNameText = null!;
    public PuzzleHowToGetItem Way = null!;
    public SceneObject NoWayText = null!;

    public override void Init(object? data)
    {
        // Data that is no PuzzleName counts as None.
        var level = data as PuzzleName? ?? PuzzleName.None;
        IconImage.ShowLevel(level);
        ItemNameText.Text = LevelNames.Of(level);
        // The ways are worked out lazily; the list makes rows and count come from one pass.
        var ways = PuzzleWays.To(level).ToList();
        Way.ShowCopies(ways, (row, way) => row.Show(way));
        NoWayText.SetActive(ways.Count == 0);
    }

    public override void Reset()
    {
    }

    private void OnCloseBtnCallBack() => HomeUi.Close(GameState.PuzzleHowToGetNeedDialog);
}
