/*
 * Leads a level that is one of the diary's models to a question about trading miles for it; other
 * levels get an empty route.
 */
using Brenvale.Game.Activities.Championships;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Activities.TravelDiary;

/// <summary>How the player gets to its models.</summary>
public sealed partial class TravelDiaryManager : IPuzzleGiver
{
    private protected override LevelRoute RouteOf(LevelEntry entry) => GetModelDataByPuzzleName(entry.Level) is { } model
        ? LevelRoute.To(this, entry.Kit, () => Offer(model))
        : new(true, () => false, () => { });

    private void Offer(TravelDiaryModelData model)
    {
        // With 200 miles and a model at 300 the question leads to the diary; from 300 miles on it
        // offers the exchange.
        if (Miles < model.LevelExchangeNum)
            HomeUi.Ask(Texts.Get(TextId.MileageShort), () => ActivityLevelRoutes.OpenBar(Kind, closesKitDetail: false));
        else HomeUi.Ask(Texts.Get(TextId.MileageTrade, model.LevelExchangeNum), () => Exchange(model, reply =>
        {
            // Exchange has updated the unlocked levels before this runs, so listeners read the new
            // state.
            if (ActivityDialogs.Accept(reply)) PlayerDataManager.Instance.LevelLocksChanged.Raise();
        }));
    }
}
