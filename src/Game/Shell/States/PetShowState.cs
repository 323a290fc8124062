/*
 * Opens the pet scene behind a loading cover, either putting the open panels aside or closing
 * them. Leaving sets IsRecordUI again, so the next entry puts panels aside unless the flag is
 * cleared meanwhile.
 */
using Brenvale.Game.Pets;

namespace Brenvale.Game.Shell;

/// <summary>The player looks at pets, one after another.</summary>
public sealed class PetShowState() : SceneState(StateName.PetShowState)
{
    private static PetShowManager Pets => PetShowManager.Instance;

    public override void OnEnter()
    {
        if (Pets.IsRecordUI) PutPanelsAside(Pets);
        else Ui.HideAllUI();
        ShowLoading(UIGroup.SECOND);
        LoadScene("PetShow");
    }

    public override void OnExit()
    {
        Pets.ClearWorld();
        Pets.IsRecordUI = true;
        BroadCastManager.Instance.HideCurBroadUI();
        ShowLoading();
    }
}
