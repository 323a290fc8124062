using Brenvale.Game.Framework;
using Brenvale.Game.Ui;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

public sealed class ProfilePlayerSetup : IPlayerSetup
{
    public bool TryOpen(GameState state)
    {
        if (state == GameState.OtherPlayerWorldPanel) Viewed.JumpToMySelf();
        else if (state == GameState.KeepDialogPanel) AskToKeepSave("Robin");
        else return false;
        return true;
    }

    private static void AskToKeepSave(string name) => Panels.Show<KeepDialogPanel>(GameState.KeepDialogPanel, UIGroup.SECOND)?.OnInit(
        Texts.Get(TextId.SaveKeepTitle, name), Texts.Get(TextId.SaveLoadCloud, name), Texts.Get(TextId.SaveOtherIsFurther, 42), () => { });
}
