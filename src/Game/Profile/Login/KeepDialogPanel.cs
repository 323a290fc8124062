/*
 * Shows a title, a body and an optional warning, and runs the caller's action when the player
 * confirms. OnInit has to come first, as without an action a confirmation only closes the panel.
 */
using Brenvale.Engine;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>Confirms the choice of a save.</summary>
public sealed class KeepDialogPanel : Component
{
    public Text Title = null!;
    public Text BodyText = null!;
    public Text WarningText = null!;

    private Action? onClickYes;

    public void OnInit(string title, string body, string warning, Action onYes)
    {
        Title.Text = title;
        BodyText.Text = body;
        WarningText.Text = warning;
        onClickYes = onYes;
        WarningText.Owner.SetActive(warning != "");
    }

    public void OnClickDownLoad()
    {
        // Closes before the action runs, so that panels the action opens or hides are handled
        // after this one is gone.
        OnClickClose();
        onClickYes?.Invoke();
    }

    public void OnClickClose() => Panels.HideUI(GameState.KeepDialogPanel);
}
