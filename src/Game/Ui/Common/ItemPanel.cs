/*
 * Sets the entries at start, and again on each call of ShowItemObj, by asking the activities'
 * managers what is open. The order of the calls to Show is the order of priority, since they share
 * one count of free places.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Board;
using Brenvale.Game.Activities.ClimbTower;
using Brenvale.Game.Activities.Fortune;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Framework;

namespace Brenvale.Game.Ui;

/// <summary>Ways into activities: the first three that are open.</summary>
public sealed class ItemPanel : Component
{
    private const int MostEntries = 3;

    public SceneObject? m_workShopObj;
    public SceneObject? m_combosObj;
    public SceneObject? m_upStairsObj;
    public SceneObject? m_fortuneObj;
    public SceneObject? m_graffitiChamberObj;
    public SceneObject? m_adventureObj;
    public Text? m_adventureText;

    public void ShowItemObj()
    {
        if (m_adventureText != null)
            m_adventureText.Text = Texts.Get(TextId.MoreDice, Texts.Get(TextId.Dice));

        var room = MostEntries;
        Show(m_workShopObj, WorkShopManager.Instance.IsActived());
        Show(m_combosObj, CombosPopManager.Instance.IsActived());
        // Null means that neither tower claims the entry, which then stays as it is and uses up no
        // place.
        if (IsTowerOpen() is { } isTowerOpen) Show(m_upStairsObj, isTowerOpen);
        Show(m_fortuneObj, FortuneManager.Instance.IsActived());
        Show(m_graffitiChamberObj, GraffitiChamberManager.Instance.IsActived());
        Show(m_adventureObj, AdventureManager.Instance.IsActived());

        void Show(SceneObject? entry, bool isOpen)
        {
            entry.OrNone()?.SetActive(isOpen && room > 0);
            // With the workshop, combos, fortune and adventure open, room goes 3, 2, 1, 0, so
            // adventure finds no place and is hidden.
            if (isOpen) room--;
        }
    }

    protected override void OnStart() => ShowItemObj();

    /// <summary>Towers that this version lacks are skipped.</summary>
    private static bool? IsTowerOpen()
    {
        var (fragment, diversified) = (ClimbTowerFragmentActivityManager.Instance, ClimbTowerDiversifiedActivityManager.Instance);
        // The fragment tower goes first: if it claims the entry, its answer counts even when it is
        // closed.
        if (fragment.IsMustRealeseClimber()) return fragment.IsActived();
        return diversified.IsMustRealeseClimber() ? diversified.IsActived() : null;
    }
}
