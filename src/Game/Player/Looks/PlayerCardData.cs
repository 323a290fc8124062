namespace Brenvale.Game.Player;

/// <summary>One background card of the profile.</summary>
/// <param name="CardGetType">0 is free, 1 is the VIP's; any other is owned as goods.</param>
/// <param name="EventNameId">One or two texts, joined by "_", that name the event which gave the card.</param>
public sealed record PlayerCardData(
    int CardId, int CardGetType, string CardIconName, int NameId, int DescId, string EventNameId, bool IsNew, GoodsType CurGoodType)
{
    internal const int Free = 0;
    internal const int Vip = 1;

    public bool IsUnlocked => CardGetType switch
    {
        Free => true,
        Vip => PlayerDataManager.Instance.IsVipInEffect(),
        _ => PlayerDataManager.Instance.GetGoods(CurGoodType) > 0,
    };

    public bool IsShowNew => LookKeys.CardIsNew(CardId).Value;

    public string CardName => Texts.Get(NameId);

    public string CardDesc => DescId < 1 ? CardName : NameId < 0 ? Description : $"{CardName}\n{Description}";

    public string CardTipsStr => DescId < 1 ? CardName : NameId >= 0 && EventNameId.Contains('_') ? CardName + Description : Description;

    private string Description => Texts.Get(DescId, IdList.Parse(EventNameId) switch
    {
        [var name] => Texts.Get(name),
        [var series, var name] => $"[{Texts.Get(series)}]{Texts.Get(name)}",
        _ => "",
    });
}
