using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Framework;
using Brenvale.Game.Home;
using Brenvale.Game.Kits;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The free choice of a kit before the first ride.</summary>
public sealed class FortunePickKitPanel : Component
{
    private const int FirstChoice = 1;

    public FortuneKitItem KitItemPrefab = null!;

    protected override void OnStart() => KitItemPrefab.ShowKits(Choose);

    private static void Choose(int index, Kit kit, bool isWon) => HomeUi.Ask(
        isWon ? Texts.Get(TextId.FortuneKitIsWon) : Texts.Get(TextId.FortuneChooseKit, LevelNames.Of(kit)), () =>
        {
            FortuneManager.Instance.ChangeKit(index);
            ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_lottery_choose, FirstChoice, (int)kit);
        });
}
