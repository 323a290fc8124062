/*
 * Offers a player a limited number of boxes a day while the pet home round runs, with a pause
 * after each one. Open is the only step that changes anything: it checks the way of paying and the
 * box, takes the payment, uses up one box of the day, stores the time of the next and then gives
 * what Draw picks. The properties derive the present state from that stored time and the day's
 * allowance, so they answer differently after Open.
 */
using Brenvale.Game.ConfigTables;
using Brenvale.Protocol;

namespace Brenvale.Server;

/// <summary>The boxes that appear on a player's island while the pass runs: some each day, with a while between them.</summary>
internal sealed class HomeBoxes
{
    private const string Name = "homePass/boxes";

    private readonly Player player;
    private readonly HomeBoxState state;
    private readonly DailyAllowance opened;
    private readonly bool isRunning;
    private readonly IslandBPConfig_islandBPConfig config;

    public HomeBoxes(Player player)
    {
        (this.player, state, opened) = (player, player.Note<HomeBoxState>(Name), new(player, Name + "/opened"));
        isRunning = Calendar.RoundOf(player, ActivityOpenStateType.PetHomeBattle).IsRunning;
        config = HomePass.ConfigOf(player) ?? new();
    }

    public int PerDay => config.RandomRewardCount;

    public int Left => isRunning ? opened.LeftOf(PerDay) : 0;

    public bool IsThere => Left > 0 && Next <= player.Now;

    /// <summary>0 when a box is there, or none will come.</summary>
    public int SecondsLeft => !isRunning || IsThere ? 0
        : Left > 0 ? (int)Math.Ceiling((Next - player.Now).TotalSeconds)
        : DailyAllowance.SecondsLeft(player);

    private TimeSpan Pause => TimeSpan.FromMinutes(config.RandomRewardCD);

    private DateTimeOffset Next => player.End(state.Next, Pause);

    public int Price => HomePassRules.Of(player).BoxCoins;

    /// <param name="way">How the player pays: one of the constants of <see cref="GetPetHomeRadBoxReq"/>.</param>
    public int Open(int way, Bill bill, List<CBagItem> found)
    {
        if (way is < GetPetHomeRadBoxReq.Video or > GetPetHomeRadBoxReq.AdTicket) return NetWorkErrorCode.INVALID_PARAM;
        if (!IsThere) return HomePassCode.NoBox;
        // Payment comes after the other checks, so a wrong way or an absent box costs nothing.
        if (way == GetPetHomeRadBoxReq.Coins && !bill.Pay(Goods.Coin, Price)) return HomePassCode.TooFewCoins;
        if (way == GetPetHomeRadBoxReq.AdTicket && !bill.PayForVideo(1)) return HomePassCode.NoTicket;

        opened.Use();
        state.Next = player.Now + Pause;
        player.Keep(Name, state);
        var content = Draw();
        HomePassGoods.Give(player, bill, content.Goodid, content.GoodNum);
        found.Add(StoreGoods.Item(content.Goodid, content.GoodNum));
        player.Did(PlayerAct.OpenHomeBox);
        return NetWorkErrorCode.OK;
    }

    private IslandBPConfig_randomReward Draw()
    {
        var contents = player.Tables.Rows<IslandBPConfig_randomReward>();
        // A lot by weight: with weights 5, 3 and 2 the point lies between 0 and 9. A point of 6
        // becomes 1 after the first content and -2 after the second, which is drawn.
        var point = player.Random.Next(contents.Sum(content => content.Weight));
        return contents.First(content => (point -= content.Weight) < 0);
    }
}
