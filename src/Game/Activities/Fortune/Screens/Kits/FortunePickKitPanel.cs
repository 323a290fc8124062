/*
 * Lets the player choose a kit without paying. FortuneKitItem lists the kits and asks for
 * confirmation, then calls Choose, which sets the kit and reports it as a first choice. The help
 * text is put together from the tower's current kits and the price of a later change.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Characters;
using Brenvale.Game.Kits;
using Brenvale.Game.Progress;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>The free choice of a kit before the first ride.</summary>
public sealed class FortunePickKitPanel : Component
{
    private const int FirstChoice = 1;

    public FortuneKitItem KitItemPrefab = null!;

    protected override void OnStart() => KitItemPrefab.ShowKits(Choose);

    private void OnHelpClick()
    {
        var tower = FortuneManager.Instance;
        var kits = Texts.List(tower.GetFortuneAllKitIdList().Select(kit => LevelNames.Of((Kit)kit)));
        var character = FortuneTexts.Character(CharacterForm.None);
        var help = Texts.Get(TextId.FortuneKitsHelp, kits, character, FortuneManager.ChangeKitNeedDiamondNum);
        UIManager.Instance.ShowUIWithInputData(
            GameState.ActivityHelpPanel, UIGroup.SECOND, new ActivityHelpData(0, false, GuideIdType.Fortune, BodyTextStr: help));
    }

    private static void Choose(int index, Kit kit)
    {
        // The index is the kit's place in the tower's list, not its number, so both must come from
        // the same list.
        FortuneManager.Instance.ChangeKit(index);
        ThinkingMgr.Instance.Dispatch(ThinkingEventKey.event_lottery_choose, FirstChoice, (int)kit);
    }
}
