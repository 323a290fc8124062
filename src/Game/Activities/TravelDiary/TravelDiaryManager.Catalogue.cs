/*
 * Answers the kit catalogue from the diary's config row. The kit is on sale while that row names a
 * product and not all levels of the kit are unlocked.
 */
namespace Brenvale.Game.Activities.TravelDiary;

/// <summary>What the kit catalogue asks.</summary>
public sealed partial class TravelDiaryManager : IKitOwner, IRunningKits
{
    public bool SellsKit => IsShowGiftInIcon() && !PlayerDataManager.Instance.IsAllLevelUnlockedInKit((Kit)GetLevelKitId());

    public override int KitPlace => 110;

    protected override PlayMode KitMode => PlayMode.PlayMode_TravelDiary;

    protected override int? KitIcon => 114;
}
