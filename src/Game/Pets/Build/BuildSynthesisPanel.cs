/*
 * Fits the shared SynthesisPanel to furniture by supplying its panel state, the offer, the request
 * and the guide step.
 */
using Brenvale.Game.Progress;

namespace Brenvale.Game.Pets;

/// <summary>Makes a piece of furniture.</summary>
public sealed class BuildSynthesisPanel : SynthesisPanel
{
    /// <summary>
    /// Falls between step 8 and step 10 of BuildGuide, so the numbers have to be changed together.
    /// </summary>
    private const int GuideStepMake = 9;

    protected override GameState State => GameState.BuildSynthesisPanel;

    protected override PetHomeLevelRewardType Kind => PetHomeLevelRewardType.DrawingPape;

    /// <summary>
    /// Anything but a FurnitureData gives null, which means no offer.
    /// </summary>
    protected override MakingOffer? Find(object? data) => data is FurnitureData piece
        ? new(piece.FurnitureId, piece.FurnitureName, piece.FurnitureIconPath, piece.FurnitureGrayIconPath,
            piece.FurnitureUnlockNeedToken)
        : null;

    protected override void Make(int id, Action<NetReply> then) => PetHomeManager.Instance.RequestMakeFurnitureData(id, then);

    protected override GuideStep GuideTo(Action make) =>
        GuideStep.Spoken(GuideIdType.PetHome, GuideStepMake, Texts.Get(TextId.HomeGuideMake), make) with
        {
            HeadSprite = PetDataManager.Instance.GetGuidePetSprite(),

            // Above the dialog, whose price has to stay in sight.
            DialogPosition = new(0, 550, 0),
            DialogHeight = 150,
        };
}
