/*
 * Draws one cell for each target that the claim reply lists as paid. Init matches the ids to the
 * reply's targets, and Fill chooses the look: goods and buffs appear with a number, levels as
 * themselves, and a level for which the reply names a crystal turns into it.
 */
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Activities.LimitedCollect;

/// <summary>Shows the targets that a claim paid. A level that the player owned already turns into its crystal.</summary>
public sealed class LimitedCollectRewardPanel : DataPanelBase
{
    public CommonRewardInfoItem Reward = null!;

    public override void Init(object? data)
    {
        if (data is not LimitedCollectConfigData claim) return;

        // Keeps the order of the paid ids and not that of the track; an id without a matching
        // target yields no cell.
        var paid = claim.taskIdList.SelectMany(id => claim.collectRewardList.Where(target => target.id == id));
        Reward.ShowCopies(paid, (cell, target) => Fill(cell, target, claim.modelAndCrystal));
        HomeUi.PlaySound("reward");
    }

    public override void Reset()
    {
    }

    public void OnBgClick() => UIManager.Instance.HideUI(GameState.LimitedCollectRewardPanel);

    private static void Fill(CommonRewardInfoItem cell, LimitedCollectTaskMsgData target, List<LimitedCollectModelAndCrystal> crystals)
    {
        if (target.exchageType != LimitedCollectRewardType.Level)
        {
            // A buff shows its level where goods show their amount.
            var count = target.exchageType == LimitedCollectRewardType.Buff ? target.exchageBuffLevel : target.exchageGoodsNum;
            cell.Init(new(CommonRewardInfoType.Goods, target.typeId, count));
            return;
        }

        cell.ShowLevel((PuzzleName)target.typeId);
        // With no entry for this level, or a crystal id of 0, the cell stays a plain level.
        if (crystals.Find(each => each.modelId == target.typeId) is not { crystalId: > 0 } crystal) return;

        var tags = LevelTagManager.Instance;
        var tag = tags.GetLevelTagsByLevelId((PuzzleName)target.typeId).FirstOrDefault();
        cell.TurnInto((GoodsType)crystal.crystalId, Texts.Get(TextId.CrystalOfTag, tags.GetLevelTagName(tag)));
    }
}
