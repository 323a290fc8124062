using Brenvale.Engine;
using Brenvale.Game.Ads;
using Brenvale.Game.Puzzle;
using Brenvale.Protocol;

namespace Brenvale.Game.Tests.Records;

/// <summary>Opens panels from the home screen, and presses their buttons as a player would who wants what they offer.</summary>
internal sealed class PageHand : IDisposable
{
    private const float Opening = 0.5f, Answering = 0.8f, NewDay = 5;
    private const int MostDialogs = 4, MostSteps = 3;
    private const string Answer = "CommonDialog/YesBtnObj", Decline = "CommonDialog/CancelBtnObj";
    private const string Pay = "PaymentSheet/ConfirmBtn", DontPay = "PaymentSheet/CancelBtn";

    private readonly TestGame game;
    private readonly Action<GameState> open;
    private readonly BadLine line;
    private readonly List<string> events = [];
    private bool isOffline;
    private DateTime today = TimeManager.Now.Date;

    public PageHand(TestGame game, Action<GameState> open)
    {
        (this.game, this.open, line) = (game, open, new(game.App));
        PopupWindowManager.Instance.Orders.Clear();
        NetWorkManager.OnReplied.Add((request, reply) => events.Add(SentMessage.Describe(request, reply)));
    }

    private static UIManager Ui => UIManager.Instance;

    private static string Question => PageView.SubjectOf(GameState.CommonDialog);

    private static bool IsAskedToRetry => Question.EndsWith(Texts.Get(TextId.Retry), StringComparison.Ordinal);

    /// <summary>Whether the last press has met its fault. Without a network the game may not even try.</summary>
    public bool HasFailed => line.HasFailed || isOffline;

    /// <summary>The path of the first message that the last press has sent.</summary>
    public string Message { get; private set; } = "";

    /// <summary>Whether the server has refused something since the last press.</summary>
    public bool IsRefused { get; private set; }

    public void Dispose() => line.Dispose();

    public bool TryOpen(GameState panel)
    {
        GoHome();
        try
        {
            open(panel);
        }
        catch (Exception error) when (error is TimeoutException or InvalidOperationException or NullReferenceException)
        {
            return false;
        }

        // What a new day loads by itself must not seem to come from the first button.
        game.Settle(TimeManager.Now.Date == today ? Opening : NewDay);
        today = TimeManager.Now.Date;
        if (!Ui.IsShown(panel)) return false;

        // What greets the player on every visit would keep all buttons from being pressed.
        if (Ui.GetCurrentStateWithoutNotices() != panel && PageView.Of(game, panel).Buttons.Count == 0) ReturnTo(panel);
        return true;
    }

    /// <summary>Opens the panel anew and takes some steps there.</summary>
    public bool TryFollow(GameState panel, IEnumerable<string> way) => TryOpen(panel) && way.All(step => TryTake(panel, step));

    /// <summary>Moves a list or presses a button.</summary>
    public bool TryTake(GameState panel, string step)
    {
        if (ListStep.Parse(step) is { } move)
        {
            // The list of a page that is still growing would move less far.
            game.Settle(Opening);
            if (PageList.On(game, panel).FirstOrDefault(list => list.Name == move.List) is not { } list) return false;
            list.Drag(move.Windows);
        }
        else if (PageView.Of(game, panel).FindButton(step) is { } button) game.Hand.Click(button);
        else return false;

        game.Settle(Answering);
        return true;
    }

    /// <param name="panel">The open panel.</param>
    /// <param name="button">One of its buttons.</param>
    /// <param name="fault">What goes wrong at the server.</param>
    /// <param name="code">With what the server refuses.</param>
    /// <param name="spent">What the player has spent on another device, if that is the fault.</param>
    public PagePress Press(
        GameState panel, SceneObject button, LineFault fault = LineFault.None, int code = NetWorkErrorCode.SERVER_ERROR,
        IEnumerable<GoodsType>? spent = null)
    {
        var before = new GameView(game, panel);
        (line.Code, line.Spent, isOffline) = (code, spent, fault == LineFault.Offline);
        line.Fault = fault;
        if (fault == LineFault.SpentBefore) Dismiss();
        events.Clear();
        game.Hand.Click(button);
        game.Settle(Answering);
        for (var step = 0; step < MostSteps; step++)
        {
            // Whoever tries again has more luck, but only a lost reply is worth it.
            var hasFailed = line.HasFailed || (isOffline && Question.StartsWith(Texts.Get(TextId.NoNetwork), StringComparison.Ordinal));
            if (hasFailed && fault != LineFault.SpentBefore) line.Fault = LineFault.None;
            if (!GoOn(givesUp: hasFailed && fault != LineFault.LostReply && IsAskedToRetry)) break;
            game.Settle(Answering);
        }

        NoteMessages();
        var language = LanguageManager.Instance.CurrentLanguageType;
        if (language != LanguageType.English)
        {
            events.Add($"speaks {language}");
            LanguageManager.Instance.ChooseLanguage(LanguageType.English);
        }

        if (PuzzleManager.Instance.IsEnterBattle) events.Add($"plays {PuzzleManager.Instance.CurrentLevel}");
        var press = new PagePress([.. events], before, new GameView(game, panel));

        // This gives back what was spent.
        line.StepAside();
        return press;
    }

    /// <summary>What the back key does with an open panel; null when it only closes that.</summary>
    public string? Leave(GameState panel)
    {
        events.Clear();
        var before = new GameView(game, panel);
        game.Hand.Key(Key.Back);
        game.Settle(Answering);
        var press = new PagePress([.. events], before, new GameView(game, panel));
        return press.Way == $"closes {panel}" && !press.ChangesBelongings ? null : press.Deeds;
    }

    /// <summary>Closes what a button has opened above the panel.</summary>
    public void ReturnTo(GameState panel)
    {
        Ui.HideAbove(panel);
        game.App.Frames(2);
    }

    public void SkipWeek()
    {
        GoHome();
        TimeManager.Skip(TimeSpan.FromDays(7));
        game.Settle(Answering);
    }

    /// <summary>Where the server has less than the game knows of, it asks when the goods are spent.</summary>
    private void Dismiss()
    {
        if (!game.Hand.Sight.CanTouch(Answer)) return;
        game.Hand.Click(game.Hand.Sight.CanTouch(Decline) ? Decline : Answer);
        game.Settle(Answering);
    }

    /// <summary>Those that are no numbered messages have only their paths to tell.</summary>
    private void NoteMessages()
    {
        var sent = line.TakeMessages();
        Message = sent.Select(message => message.Path).FirstOrDefault("");
        IsRefused = sent.Any(message => message.Code != NetWorkErrorCode.OK);
        events.AddRange(sent.Where(message => !BadLine.IsNumbered(message.Path))
            .Select(message => $"asks {message.Path}{(message.Code == NetWorkErrorCode.OK ? "" : $" (refused {message.Code})")}"));
    }

    /// <summary>Does what a player would who wants it: pays, watches the video, says yes.</summary>
    private bool GoOn(bool givesUp)
    {
        if (game.App.World.FindComponent<HouseAd>() is { } video)
        {
            events.Add("shows a video");
            video.Close(true);
            return true;
        }

        string[] answers = givesUp ? [Decline, Answer] : [Pay, Answer];
        var question = answers.FirstOrDefault(game.Hand.Sight.CanTouch);
        if (question is null) return false;
        events.Add(question == Pay ? "asks to pay" : $"asks \"{Question}\"");
        game.Hand.Click(question);
        return true;
    }

    private void GoHome()
    {
        if (PuzzleManager.Instance.IsEnterBattle)
        {
            PuzzleManager.Instance.ExitBattle();
            game.Settle(Answering);
        }

        string[] exits = [DontPay, Answer];
        for (var i = 0; i < MostDialogs && exits.FirstOrDefault(game.Hand.Sight.CanTouch) is { } exit; i++)
        {
            game.Hand.Click(exit);
            game.Settle(Answering);
        }

        var isInMenus = GameApp.State.CurrentState?.GetName() == (int)StateName.SelectLevelState;
        if (!isInMenus) GameApp.State.ActiveState(StateName.SelectLevelState);
        Ui.HideAllBut(GameState.MyWorld);
        if (isInMenus && Ui.GetObjByGameState(GameState.MyWorld).OrNone()?.IsActive == true) return;

        Ui.ShowUI(GameState.MyWorld);
        game.Settle(Opening);
        Ui.HideAllBut(GameState.MyWorld);
    }
}
