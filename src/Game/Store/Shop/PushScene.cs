/*
 * Names the places that have offers. The number must match SceneId in the push table, and the name
 * is part of the keys in PushState, so renaming a member loses its stored progress.
 */
namespace Brenvale.Game.Store;

/// <summary>The places where an offer is pushed.</summary>
public enum PushScene
{
    None = 0,
    Fortune_BuyDiamond = 1,
    ClimbTowerFrament_BuyDelayPropsGift = 2,
    ClimbTowerFrament_BuySpeedGift = 3,
    InBattle_BuyAutoFinishGift = 4,
    SaleGift_UpLevel = 5,
    SaleGift_UpStar = 6,
    ChallengeStar_BuyDelayGift = 7,
    ChallengeStar_BuySpeedGift = 8,
}
