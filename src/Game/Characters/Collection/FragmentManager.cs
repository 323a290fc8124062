using Brenvale.Game.ConfigTables;

namespace Brenvale.Game.Characters;

/// <summary>What one fragment of the fortune tower costs or is worth, and which character's piece it stands for.</summary>
public sealed class FragmentManager : InnerSingleton<FragmentManager>
{
    /// <summary>In a coin column: not traded for coins.</summary>
    public const float INVALID_PARAM = -1;

    private static LocalModelManager Tables => LocalModelManager.Instance;

    public float GetCoinBuyFragRate(int fragId) => Offered(Row(fragId)?.Coin);

    public float GetFragSoldCoinRate(int fragId) => Offered(Row(fragId)?.CoinSold);

    public bool IsCharacterFrag(int fragId) => Tables.FragmentConfig_Fragment_Charactor.GetBeanById(fragId) is not null;

    public int GetCharacterLevelByFragId(int fragId) => Tables.FragmentConfig_Fragment_Charactor.GetBeanById(fragId)?.CharactorLevel ?? -1;

    private static FragmentConfig_Fragment? Row(int fragId) => Tables.FragmentConfig_Fragment.GetBeanById(fragId);

    private static float Offered(float? rate) => rate is null or INVALID_PARAM ? 0 : rate.Value;
}
