using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>Names the sky that is shown on trial, and ends its preview.</summary>
public sealed class PetHomeSkyPreviewPanel : Component
{
    public Text SkyName = null!;

    private static PetHomeManager Home => PetHomeManager.Instance;

    protected override void OnStart() => SkyName.Text = Home.GetSkyById(Home.GetCurSkyId())?.SkyName ?? "";

    private void OnBtnClickCallBack()
    {
        UIManager.Instance.HideUI(GameState.PetHomeSkyPreviewPanel);
        Home.EndPetHomeSkyPreview();
    }
}
