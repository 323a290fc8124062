using Brenvale.Engine;
using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Store;

/// <summary>Asks the player to confirm a payment, and says that no money is taken.</summary>
public sealed class PaymentSheet : Component
{
    public Text ProductName = null!;
    public Text Price = null!;

    /// <summary>Holds one picture for each <see cref="ProductHandler"/> that has its own, and "Gift" for all others.</summary>
    public SceneObject Pictures = null!;

    private Action<bool>? answer;

    /// <summary>The purchase's loading panel, which would hide the store behind the sheet.</summary>
    private static LoadingPanel? Loading => UIManager.Instance.GetObjByGameState(GameState.Loading).OrNone()?.Get<LoadingPanel>();

    public static void Show(string productId, Action<bool> answer)
    {
        var sheet = Resources.Load<SceneObject>("prefab/UI/Store/PaymentSheet")!.Copy().Get<PaymentSheet>()!;
        // Without an answer no further purchase could begin, so a change of the scene leaves the sheet open.
        sheet.Owner.IsKept = true;
        sheet.answer = answer;
        sheet.Fill(productId, ProductTable.Find(productId) ?? new());
        Loading.OrNone()?.TurnInvisible();
    }

    private void Fill(string productId, PlayerHierarchy_Product row)
    {
        ProductName.Text = ProductTable.TitleOf(row);
        Price.Text = PayMgr.Instance.GetPriceByProductID(productId);
        var picture = Pictures.FindChild(row.Handler);
        (picture != null ? picture : Pictures.FindChild("Gift")!).SetActive(true);
    }

    private void OnConfirm() => Close(true);

    private void OnCancel() => Close(false);

    private void Close(bool isConfirmed)
    {
        var waiting = answer;
        answer = null;
        Owner.Destroy();
        Loading.OrNone()?.AppearLate();
        waiting?.Invoke(isConfirmed);
    }
}
