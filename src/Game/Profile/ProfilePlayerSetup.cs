/*
 * Puts the game into a requested panel state by driving the same managers and panels the player
 * uses. TryOpen chooses a helper by state and returns false for a state it has no case for. The
 * helpers that depend on unfinished work run the app until a condition holds, so each later call
 * finds its panel or data ready.
 */
using Brenvale.Engine;
using Brenvale.Game.Assets;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

public sealed class ProfilePlayerSetup : IPlayerSetup
{
    public bool TryOpen(GameState state)
    {
        if (state == GameState.OtherPlayerWorldPanel) Viewed.JumpToMySelf();
        else if (state == GameState.KeepDialogPanel) AskToKeepSave("Robin");
        else if (state == GameState.PlayerSettingPanel) ChooseVisitorView();
        else if (state == GameState.DeleteResourcePanel) DeleteModels(DeleteResourceManager.Instance);
        else return false;
        return true;
    }

    private static void ChooseVisitorView()
    {
        Viewed.JumpToMySelf();
        // The button handler below is called on the panel object itself, so the panel has to be
        // shown first.
        App.Current.RunUntil(() => Panels.IsShown(GameState.OtherPlayerWorldPanel));
        App.Current.Run(1);
        Panels.GetObjByGameState(GameState.OtherPlayerWorldPanel)!.Get<OtherPlayerWorldPanel>()!.OnPersonalBtnCallBack();
    }

    private static void DeleteModels(DeleteResourceManager models)
    {
        AssetProvider.Instance.UseSimulatedPath = false;
        AssetProvider.DownloadODR(PuzzleName.KyotoCastleKeep, isShowUI: false);
        App.Current.RunUntil(() => AssetProvider.IsLevelDownloaded(PuzzleName.KyotoCastleKeep));
        // The count has to be finished before the panel opens, because DeleteResourcePanel reads
        // the number of models once, in its OnStart.
        models.StartCalculateFileInfo();
        App.Current.RunUntil(() => !models.GetInCalculate());
        Panels.ShowUI(GameState.DeleteResourcePanel);
    }

    private static void AskToKeepSave(string name) => Panels.Show<KeepDialogPanel>(GameState.KeepDialogPanel, UIGroup.SECOND)?.OnInit(
        Texts.Get(TextId.SaveKeepTitle, name), Texts.Get(TextId.SaveLoadCloud, name), Texts.Get(TextId.SaveOtherIsFurther, 42), () => { });
}
