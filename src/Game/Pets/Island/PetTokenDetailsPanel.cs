using Brenvale.Engine;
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
    public PetPicker Picker = null!;

    private PieceTray rows = null!;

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
        this.Listen(Home.PetStateAnswered, OnMoved);
        Refresh();
    }

    /// <summary>A pet that has just left its place can take the one that was chosen before.</summary>
    private void OnMoved(NetReply<PetHomeConfigResData> reply)
    {
        var chosen = Picker.Owner.ActiveSelf && reply.Data is not { type: PetHomeUpdatePetStateReq.Invite } ? Picker.PointId : 0;
        Refresh();
        if (rows.Cells<PetTokenDetailsItem>().Find(row => row.Point.id == chosen).OrNone() is { } row) Choose(row);
    }

    private void Refresh()
    {
        var points = Home.GetAllPetPoints();
        rows.Fill<PetTokenDetailsItem, PetPoint>(points, (row, point) => row.Show(point));
        var waiting = Home.GetWaitingTokens();
        NoPetText.SetActive(points.Count == 0);
        DescText.Text = Texts.Get(TextId.TokensWaiting, waiting);
        ReceiveBtn.Interactable = waiting > 0;
        ReceiveDot.SetActive(waiting > 0);
        Picker.Owner.SetActive(false);
    }

    private void OnReceiveTokenBtnClick()
    {
        var before = PlayerDataManager.Instance.GetGoods(GoodsType.PetHomeToken);
        Home.RequestReceiveTokenResData(reply =>
        {
            if (IsDestroyed || !PetUi.Accept(reply)) return;

            // The pets may have found more since the list was shown. The strip stays when this panel closes.
            if (App.Current.World.FindComponent<PetHomeTopContent>().OrNone() is { } strip)
                PetUi.FlyTokens(strip.HomeTokens, reply.Data!.homeToken - before);
            OnCloseBtnClick();
        });
    }

    private void OnCloseBtnClick() => UIManager.Instance.HideUI(GameState.PetTokenDetailsPanel);
}
