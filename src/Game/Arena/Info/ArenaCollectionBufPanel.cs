/*
 * Lists the bonuses under their combined rate and leads on to the collection. Everything is read
 * in OnStart, so a change made while the panel is open does not appear.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;

namespace Brenvale.Game.Arena;

/// <summary>The bonuses of the limited collection that count in the arena.</summary>
public sealed class ArenaCollectionBufPanel : Component
{
    public Text ArenaBuffAddRateText = null!;

    /// <summary>Hidden; every row is a copy of it.</summary>
    public ArenaCollectionBufItem Row = null!;

    public SceneObject Nothing = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    protected override void OnStart()
    {
        // The rate comes from the season's data and is not added up from the rows; without a
        // season it is 0.
        ArenaBuffAddRateText.Text = Texts.Labelled(TextId.ArenaYourBonus, CharacterUi.Percent(Arena.Season?.buffAddRate ?? 0));
        var bonuses = Arena.GetCollectBufferData();
        Row.ShowCopies(bonuses, (row, buff) => row.Init(buff));
        Nothing.SetActive(bonuses.Count == 0);
    }

    private void OnCloseBtnCallBack() => HomeUi.Close(GameState.ArenaCollectionBufPanel);

    private void OnGotoBtnHandler()
    {
        // When the collection is not running, a toast says so and both panels stay open.
        if (ArenaCollectionButton.TryGoToCollection()) HomeUi.Close(GameState.ArenaCollectionBufPanel, GameState.ArenaPanel);
    }
}
