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

    public static void Show(string productId, Action<bool> answer)
    {
        var sheet = Resources.Load<SceneObject>("prefab/UI/Store/PaymentSheet")!.Copy().Get<PaymentSheet>()!;
        sheet.answer = answer;
        sheet.Fill(productId, ProductTable.Find(productId) ?? new());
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
        waiting?.Invoke(isConfirmed);
    }
}
