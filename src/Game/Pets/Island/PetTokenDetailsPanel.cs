using Brenvale.Engine;
using Brenvale.Game.Framework;
using Brenvale.Game.Network;
using Brenvale.Game.Ui;
using Brenvale.Protocol;

namespace Brenvale.Game.Pets;

/// <summary>What the pets at home have found: collects it, and fills or frees their places.</summary>
public sealed class PetTokenDetailsPanel : Component
{
    public SceneObject Rows = null!;
    public SceneObject NoPetText = null!;
    public Text DescText = null!;
    public Button ReceiveBtn = null!;
    public SceneObject ReceiveDot = null!;
    public SceneObject Tokens = null!;
    public PetPicker Picker = null!;

    private PieceTray rows = null!;
    private int waiting;

    private static PetHomeManager Home => PetHomeManager.Instance;

    /// <summary>Lists the pets that can take a place.</summary>
    public void Choose(PetTokenDetailsItem chosen)
    {
        foreach (var row in rows.Cells<PetTokenDetailsItem>()) row.Mark(row == chosen);
        Picker.Owner.SetActive(true);
        Picker.Show(chosen.Point.id);
    }

    protected override void OnStart()
    {
        rows = new PieceTray(Rows, "prefab/UI/PetHome/Pet/PetTokenDetailsItem");
        this.Listen<NetReply<PetHomeConfigResData>>(
            h => Home.OnUpdatePetStateResDataAction += h, h => Home.OnUpdatePetStateResDataAction -= h, _ => Refresh());
        Refresh();
    }

    private void Refresh()
    {
        var points = Home.GetAllPetPoints();
        rows.Fill<PetTokenDetailsItem, PetPoint>(points, (row, point) => row.Show(point));
        waiting = Home.GetWaitingTokens();
        NoPetText.SetActive(points.Count == 0);
        DescText.Text = Texts.Get(TextId.TokensWaiting, waiting);
        ReceiveBtn.Interactable = waiting > 0;
        ReceiveDot.SetActive(waiting > 0);
        Picker.Owner.SetActive(false);
    }

    private void OnReceiveTokenBtnClick() => Home.RequestReceiveTokenResData(OnReceived);

    private void OnReceived(NetReply<PetHomeConfigResData> reply)
    {
        if (IsDestroyed || !PetUi.Accept(reply)) return;

        PetUi.FlyTokens(Tokens, waiting);
        OnCloseBtnClick();
    }

    private void OnCloseBtnClick() => UIManager.Instance.HideUI(GameState.PetTokenDetailsPanel);
}
