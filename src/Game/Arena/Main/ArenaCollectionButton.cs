/*
 * Shows the collection's bonus rate on a button that is visible only while ArenaManager says the
 * collection is open. A tap opens the list of bonuses, or asks whether to visit the collection
 * when there are none.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.LimitedCollect;
using Brenvale.Game.Characters;
using Brenvale.Game.Home;

namespace Brenvale.Game.Arena;

/// <summary>The bonus of the limited collection, while the arena shows it.</summary>
public sealed class ArenaCollectionButton : Component
{
    public Text CollectionBuffText = null!;
    public SceneObject CollectionBuffRedObj = null!;

    private static ArenaManager Arena => ArenaManager.Instance;

    public void Refresh()
    {
        Owner.SetActive(Arena.IsCollectionOpen());
        CollectionBuffText.Text = Texts.Get(TextId.ArenaCollectionBonus, CharacterUi.Percent(Arena.Season?.buffAddRate ?? 0));
        CollectionBuffRedObj.SetActive(Arena.IsBuffUpRedPoint());
    }

    /// <summary>Leads to the limited collection, if that runs.</summary>
    internal static bool TryGoToCollection()
    {
        // The result tells ArenaCollectionBufPanel whether to close; false means that the player
        // stays.
        if (!LimitedCollectManager.Instance.IsActivated())
        {
            HomeUi.Toast(TextId.ActivityEnded);
            return false;
        }

        Arena.GoCollection();
        return true;
    }

    private void OnClick()
    {
        // A missing season is treated like a rate of 0, and the red dot is left alone.
        if (Arena.Season is not { buffAddRate: > 0 })
        {
            HomeUi.Ask(Texts.Get(TextId.ArenaNoCollectionBonus), () => TryGoToCollection(), yesText: Texts.Get(TextId.ArenaHaveALook));
            return;
        }

        UIManager.Instance.ShowUI(GameState.ArenaCollectionBufPanel, UIGroup.SECOND);
        Arena.SetHasClickedCollectionBtn();
        // Cleared before Refresh, which reads it to hide the dot.
        Arena.SetBuffUpRedPoint(false);
        Refresh();
    }
}
