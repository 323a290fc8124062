using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>All pets of the game: which ones the player has, and what can be done with each.</summary>
public sealed class PetListPanel : Component
{
    public SceneObject Content = null!;
    public Text ProgressText = null!;

    private PetRows<PetListItem> rows = null!;

    private static PetDataManager Pets => PetDataManager.Instance;

    private static PetHomeManager Home => PetHomeManager.Instance;

    protected override void OnStart()
    {
        rows = new PetRows<PetListItem>("prefab/UI/Pet/Parts/PetListItem", Content);
        this.Listen(() => ref Pets.PetUnlockActionSuc, _ => Refresh());
        this.Listen<NetReply<PetHomeConfigResData>>(
            h => Home.OnPetHomeGlobalResDataAction += h, h => Home.OnPetHomeGlobalResDataAction -= h, _ => Refresh());
        this.Listen<NetReply<PetHomeConfigResData>>(
            h => Home.OnUpdatePetStateResDataAction += h, h => Home.OnUpdatePetStateResDataAction -= h, OnMoved);
        this.ListenToLanguage(Refresh);
        Refresh();
    }

    private void Refresh()
    {
        rows.Show(Pets.GetAllSortedPetDatas(), (row, pet) => row.Show(pet));
        ProgressText.Text = $"{Texts.Get(TextId.PetsAtHome)} {PetUi.HomeCount}";
        ProgressText.Owner.Parent!.SetActive(Home.GetAllPetPoints().Count > 0);
    }

    private void OnMoved(NetReply<PetHomeConfigResData> reply)
    {
        PetUi.TellMove(reply);
        Refresh();
    }

    private void OnClose() => UIManager.Instance.HideUI(GameState.PetListPanel);
}
