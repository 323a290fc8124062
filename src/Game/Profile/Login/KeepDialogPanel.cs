using Brenvale.Engine;
using static Brenvale.Game.Profile.ProfileUi;

namespace Brenvale.Game.Profile;

/// <summary>Confirms the choice of a save.</summary>
public sealed class KeepDialogPanel : Component
{
    public Text Title = null!;
    public Text bodyText = null!;
    public Text warringText = null!;

    private Action? onClickYes;

    public void OnInit(string title, string body, string warning, Action onYes)
    {
        Title.Text = title;
        bodyText.Text = body;
        warringText.Text = warning;
        onClickYes = onYes;
        warringText.Owner.SetActive(warning != "");
    }

    public void OnClickDownLoad()
    {
        OnClickCose();
        onClickYes?.Invoke();
    }

    public void OnClickCose() => Panels.HideUI(GameState.KeepDialogPanel);
}
