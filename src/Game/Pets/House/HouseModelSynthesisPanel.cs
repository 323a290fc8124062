/*
 * Supplies the shared making dialog with what is particular to house models and floors: the offer
 * drawn from a HouseModelData, the request to SmallHouseManager that makes it, and the guide step.
 */
using Brenvale.Game.Progress;

namespace Brenvale.Game.Pets;

/// <summary>Makes a model or floor of the small house.</summary>
public sealed class HouseModelSynthesisPanel : SynthesisPanel
{
    private const int GuideStepMake = 4;

    protected override GameState State => GameState.HouseModelSynthesisPanel;

    protected override PetHomeLevelRewardType Kind => PetHomeLevelRewardType.HousePape;

    /// <summary>
    /// Data of another type gives null, so there is no offer.
    /// </summary>
    protected override MakingOffer? Find(object? data) => data is HouseModelData model
        ? new(model.Id, model.Name, model.IconName, model.GrayIconPath, model.UnlockNeedTokenNum)
        : null;

    protected override void Make(int id, Action<NetReply> then) => SmallHouseManager.Instance.RequestMakeHouseModelData(id, then);

    protected override GuideStep GuideTo(Action make) => new(GuideIdType.SmallHouse, GuideStepMake, make);
}
