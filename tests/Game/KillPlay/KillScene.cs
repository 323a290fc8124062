using Brenvale.Game.Framework;

namespace Brenvale.Game.Tests.KillPlay;

/// <summary>A stretch of play in which the game is killed. It makes one change to the player's belongings, whole or not at all.</summary>
/// <param name="Script">Plays it from the first screen after a start.</param>
internal sealed record KillScene(string Name, PlayerStage Stage, string Script)
{
    public const string StartLevel = "option StartNextLevel; until BattleUI; wait 3";

    private const string Payment = "click PaymentSheet/ConfirmBtn; click YesBtnObj";
    private const string Result = "until puzzleResultPanel; wait 1; click ContinueBtn; click RewardCoinBtn; wait 3";

    public static IReadOnlyList<KillScene> All { get; } =
    [
        new("level", PlayerStage.FirstCity, $"{StartLevel}; finish; {Result}"),
        new("purchase", PlayerStage.FirstCity, $"click ShopEnter; click DiamondTab; click Diamonds2/BuyBtn; {Payment}")
        {
            IsRepeatable = true,
        },
        new("daily gacha", PlayerStage.Rich, "open DailyGachaPanel; wait 2; click SceneTenBtn; click YesBtn; wait 6")
        {
            Setup = "option AddDailyGachaTickets; open DailyGachaPanel; click YesBtnObj", IsRepeatable = true,
        },
        new("auto-finish", PlayerStage.Rich, $"{StartLevel}; click AutoFinishBtnObj; click YesBtnObj; wait 20; {Result}")
        {
            Setup = $"{StartLevel}; click receiveBtn; click FreeReceiveBtn",
        },
        new("first level", PlayerStage.New, $"{StartLevel}; finish; {Result}"),
        new("mail", PlayerStage.FirstCity, "click MailEnter; click GetAllBtn; click AllRewards/ConfirmBtn; wait 1"),
        new("task", PlayerStage.Rich, "click DailyTaskEnter; click Task101/receiveBtn; wait 1"),
        new("gacha", PlayerStage.Rich, "click GachaEnter; click SceneTenBtn; wait 6")
        {
            Setup = "option GiveGachaTickets; click GachaEnter; click WishBtn0; click YesBtnObj", IsRepeatable = true,
        },
        new("exchange", PlayerStage.Rich, "click ShopEnter; click CoinAndPropTab; click Exchange1/BuyBtn; click YesBtnObj; wait 1")
        {
            IsRepeatable = true,
        },
        new("medal", PlayerStage.Rich, "click AchievementBtn; click SystemTab; click \"Builder\"; click getBtn; wait 2")
        {
            IsRepeatable = true,
        },
        new("lottery", PlayerStage.Rich, "option OpenLottery; wait 2; click Slot1/Card/Body/BackImage; click YesBtn; wait 3")
        {
            Setup = "option OpenLottery; wait 2; click SelectCharBtn; click ShuffleBtnObj; wait 5",
        },
    ];

    /// <summary>Played before the game is closed and its process started.</summary>
    public string Setup { get; init; } = "";

    /// <summary>False when playing it again must give nothing more.</summary>
    public bool IsRepeatable { get; init; }
}
