/*
 * Shows one SkyData as an item with its buttons and marks, and answers clicks on it. Init has to
 * run before a click, as both callbacks read the sky it stores. The current sky is compared only
 * there, so Init must run again after a change.
 */
using Brenvale.Engine;

namespace Brenvale.Game.Pets;

/// <summary>One sky: the player sets it over the island, or looks for the way to it.</summary>
public sealed class SkyItem : Component
{
    private SkyData sky = null!;

    public Image SkyImage = null!;
    public Text SkyNameText = null!;
    public SceneObject UpBtnObj = null!;
    public SceneObject InUseObj = null!;
    public SceneObject GetBtnObj = null!;
    public SceneObject Lock = null!;
    public SceneObject NewTagObj = null!;

    /// <summary>Called when the sky is to be set.</summary>
    public Action<SkyData>? Chosen { get; set; }

    public void Init(SkyData shown)
    {
        sky = shown;
        var isPresent = shown.SkyId == PetHomeManager.Instance.GetCurSkyId();
        PetHomeManager.ShowIcon(SkyImage, shown.SkyIconPath);
        SkyNameText.Text = shown.SkyName;
        // An owned sky shows either this button or the in-use mark, never both; one not owned
        // shows neither.
        UpBtnObj.SetActive(shown.IsOwned && !isPresent);
        InUseObj.SetActive(shown.IsOwned && isPresent);
        GetBtnObj.SetActive(!shown.IsOwned);
        Lock.SetActive(!shown.IsOwned && shown.ShowLock);
        NewTagObj.SetActive(shown.IsOwned && shown.IsShowNewTag);
    }

    private void OnItemClickCallBack()
    {
        // Clicking an owned sky does nothing here; setting it goes through Chosen.
        if (!sky.IsOwned) UIManager.Instance.ShowUIWithInputData(GameState.BuildHowToGetDialog, UIGroup.FIRST, HomeOffer.Of(sky));
    }

    private void OnUpBtnCallBack() => Chosen?.Invoke(sky);
}
