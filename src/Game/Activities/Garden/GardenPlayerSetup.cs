/*
 * Prepares a player's garden by calling the manager as the game does and waiting for the replies.
 * Advance acts on two stages: Rich marks the guides as done, Veteran loads the garden and its
 * levels and raises the first four properties. TryOpen builds the input for a garden dialog and
 * opens it, or returns false for a state it has no data for.
 */
using Brenvale.Engine;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.Garden;

/// <summary>Ends the garden's guides for a prepared player who has it, and opens its dialogs with something to show.</summary>
public sealed class GardenPlayerSetup : IPlayerSetup
{
    private const int SomeFlowers = 300;

    private static CivilizationTreeManager Garden => CivilizationTreeManager.Instance;

    public void Advance(PlayerStage stage)
    {
        if (stage == PlayerStage.Rich) GardenGuide.LastStep.Value = GardenGuide.EndOfGuide;
        if (stage != PlayerStage.Veteran) return;

        // Both replies are awaited before the raising starts, as Raise asks the manager whether
        // the garden is a greenhouse.
        IPlayerSetup.Wait(done => Garden.Query(_ => done()));
        IPlayerSetup.Wait(done => Garden.QueryLevels(_ => done()));
        foreach (var property in MainProperties.All.Take(4)) Raise(property, levels: 5);
    }

    public bool TryOpen(GameState state)
    {
        // The flowers must have grown before the panel opens, because it reads the garden's data
        // when it starts.
        if (state == GameState.CivilizationTreeReceivePanel) GrowFlowers();
        if (DataOf(state) is not { } data) return false;

        UIManager.Instance.ShowUIWithInputData(state, UIGroup.SECOND, data);
        return true;
    }

    private static void Raise(CTreeMainPropertiesType property, int levels)
    {
        PlayerDataManager.Instance.AddGoods(property.FlowerOf(Garden.IsGreenhouse), SomeFlowers);
        // Each level-up waits for its reply before the next is sent.
        for (; levels > 0; levels--) IPlayerSetup.Wait(done => Garden.LevelUp(property, _ => done()));
    }

    private static object? DataOf(GameState state) => state switch
    {
        GameState.CivilizationTreeReceivePanel => CTreeReceiveType.Grown,
        GameState.CivilizationTreeUpdateAniPanel or GameState.CivilizationTreeExchangePanel => new TreeUpdateData
        {
            id = 2,
            oldItemList = FlowersOf(isGreenhouse: false),
            newItemList = FlowersOf(isGreenhouse: true),
        },
        _ => null,
    };

    /// <summary>
    /// The amount is 12 times the property's enum number, so every kind of flower shows a different
    /// count.
    /// </summary>
    private static List<CBagItem> FlowersOf(bool isGreenhouse) => [.. MainProperties.All.Select(property =>
        new CBagItem { itemId = (int)property.FlowerOf(isGreenhouse), itemNum = 12 * (int)property })];

    private static void GrowFlowers()
    {
        // The run must have started on the server before the clock skips 20 minutes; the query
        // after that fetches what grew meanwhile.
        Garden.StartRun(_ => { });
        App.Current.RunUntil(() => !App.Current.Get<Web>().IsBusy);
        TimeManager.Skip(TimeSpan.FromMinutes(20));
        Garden.Query(_ => { });
        App.Current.RunUntil(() => !App.Current.Get<Web>().IsBusy);
    }
}
