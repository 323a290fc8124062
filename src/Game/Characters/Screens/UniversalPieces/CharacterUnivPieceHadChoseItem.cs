using Brenvale.Engine;

namespace Brenvale.Game.Characters;

/// <summary>One kind of universal piece that the player has chosen; a tap takes one back.</summary>
public sealed class CharacterUnivPieceHadChoseItem : Component
{
    private GoodsType goods;
    private Action? onReduce;

    public int HadNum { get; private set; }

    public void Init(GoodsType chosen, Action reduced) => (goods, onReduce) = (chosen, reduced);

    /// <returns>The new count.</returns>
    public int AddNum(int change)
    {
        HadNum += change;
        Get<GoodsTile>()!.Show(goods, HadNum);
        return HadNum;
    }

    public void OnRemoveBtnClickItem() => onReduce?.Invoke();
}
