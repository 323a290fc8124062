/*
 * Shows one kit of ArenaChangeModel's list with its progress, and remembers it so that a tap can
 * lead there.
 */
using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;

namespace Brenvale.Game.Arena;

/// <summary>A kit with models for the arena, and the way to it.</summary>
public sealed class ArenaModelItem : Component
{
    private Kit dataId;

    public RewardPicture KitImg = null!;
    public Text Txtname = null!;
    public Text ProgressText = null!;

    public void InitData(Kit kit)
    {
        dataId = kit;
        KitImg.ShowKit(kit);
        Txtname.Text = LevelNames.Of(kit);
        ProgressText.Text = $"{KitProgress.Of(kit)}";
    }

    private void OnGo()
    {
        HomeUi.Close(GameState.ArenaChangeModelPanel);
        // The kit panel is opened without an argument, so the choice has to be in CurrentKit
        // beforehand.
        PlayerDataManager.Instance.CurrentKit = dataId;
        UIManager.Instance.GoTo(GameState.KitInfoPanel);
    }
}
