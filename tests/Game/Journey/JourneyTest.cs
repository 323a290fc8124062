using Brenvale.Desktop;
using Brenvale.Engine;
using Brenvale.Game.Characters;
using Brenvale.Game.Progress;
using Brenvale.Game.Tests.RandomPlay;
using Brenvale.Game.Tests.Records;
using Brenvale.Tests.Records;
using Xunit.Abstractions;

namespace Brenvale.Game.Tests.Journey;

/// <summary>A stage of the journey: a player who never pays moves by touches alone, and meets what is new.</summary>
[FairPlay]
public abstract class JourneyTest : IDisposable
{
    private const int MostPopUpsInARow = 4;

    private readonly ITestOutputHelper output;
    private readonly HashSet<Enum> met = [];
    private readonly GuideNotes notes = new();

    /// <param name="output">Gets the pop-ups of all returns home.</param>
    /// <param name="open">Opens the game; its input is to run before every start.</param>
    protected JourneyTest(ITestOutputHelper output, Func<Action<App>, TestGame> open)
    {
        (this.output, Game) = (output, open(WatchGuides));
        Traveller = new Traveller(Game);
        Tour = new CityTour(Game, Traveller);
        Errands = new Errands(Traveller);
    }

    /// <summary>A later stage begins with a prepared player who has still to be taught what lies ahead.</summary>
    protected JourneyTest(ITestOutputHelper output, PlayerStage stage, Enum[] ahead)
        : this(output, watchGuides => new TestGame(stage, watchGuides))
    {
        foreach (var guide in ahead.OfType<GuideIdType>()) GuideHelper.Instance.ForceFinishModule(guide, false);
        met.UnionWith(Milestones.Reached);
        Assert.Empty(met.Intersect(ahead));
    }

    protected TestGame Game { get; }

    private protected Traveller Traveller { get; }

    private protected CityTour Tour { get; }

    private protected Errands Errands { get; }

    /// <summary>What the player has met so far.</summary>
    private protected IReadOnlySet<Enum> Met => met;

    /// <summary>The modules of the guides that were on the screen.</summary>
    private protected IReadOnlySet<string> ShownModules => notes.Modules;

    public void Dispose() => Game.Dispose();

    /// <summary>Gives a character, whose reveal the player sees.</summary>
    private protected void Own(CharacterEnum character)
    {
        var data = CharacterDataManager.Instance.GetCharacterDataById(character)!;
        PlayerDataManager.Instance.AddGoods(data.GetPieceGoodsType(), data.NeedMaxPieceCount);
        Game.App.RunUntilIdle();
        CharacterDataManager.Instance.RequestCharacterUnlock((int)character);
        Game.App.RunUntil(() => Traveller.Front == GameState.CharactorGetTipsPanel, seconds: 60, wanted: $"The reveal of {character}");
        Traveller.SettleOn(GameState.MyWorld);
    }

    /// <summary>Collects the day's rewards, checks what was new today, and starts the game again the next day.</summary>
    private protected void EndTheDay(params Enum[] newToday)
    {
        Errands.ClaimTasks();
        Errands.ClaimAchievements();
        Traveller.SettleOn(GameState.MyWorld);
        GoodsCheck.CompareWithServer(Game.App);

        Assert.Equal(Milestones.Names(newToday), Milestones.Names(Milestones.Reached.Except(met)));
        met.UnionWith(newToday);

        Traveller.Diary.NoteRestart();
        Game.Restart(TimeSpan.FromDays(1));
        Traveller.SettleOn(GameState.MyWorld);
        GoodsCheck.CompareWithServer(Game.App);
    }

    private protected void CheckThatHomeDoesNotNag()
    {
        var returns = Traveller.Diary.Returns;
        output.WriteLine($"{returns.Count(popUps => popUps.Count == 0)} of {returns.Count} returns home had no pop-up. The others:");
        foreach (var popUps in returns.Where(popUps => popUps.Count > 0)) output.WriteLine(string.Join(", ", popUps));
        Assert.All(returns, popUps => Assert.True(popUps.Count <= MostPopUpsInARow, $"In a row: {string.Join(", ", popUps)}"));
    }

    /// <summary>Compares what guides and messages said on the way with the record of this journey.</summary>
    private protected void CheckWhatWasSaid()
    {
        var file = new RecordFile($"Game/Records/Guides/{GetType().Name}.txt", NumberedTexts.Explain);
        if (RecordFile.IsWriting) file.Write(notes.Lines);
        else RecordFile.Compare((file, notes.Lines));
    }

    private void WatchGuides(App app) => app.Each(FramePhase.End, () =>
    {
        if (PreparedPlayers.HasLanded) notes.Update();
    });
}
