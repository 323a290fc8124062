using Brenvale.Game.SecondWorld;

namespace Brenvale.Game.Tests.Journey;

/// <summary>What the traveller does in the second world.</summary>
internal sealed class SecondWorldTour(TestGame game, Traveller traveller)
{
    private const int MostStars = 3;

    private static SecondWorldManager World => SecondWorldManager.Instance;

    public void Open()
    {
        traveller.SettleOn(GameState.MyWorld);
        traveller.Tap("mainPageBtn", "secondWorldBtn");
        Return();
    }

    /// <summary>Builds the first level of a city slowly and with a single character, which wins no star.</summary>
    public void Fail(City city) => Build(LevelsOf(city)[0], characters: 1, pause: 10);

    private void Build(PuzzleName level, int characters, float pause = 0)
    {
        if (Traveller.Front != GameState.SecondWorldPanel) Open();
        ScrollTo($"{level}");
        traveller.Tap($"{level}");
        var mode = PlayerDataManager.Instance.GetLevelDataById(level)!.Value.PlayMode;
        if (mode == PlayMode.PlayMode_Ad) game.Hand.WatchVideo();
        if (mode is PlayMode.PlayMode_Pay or PlayMode.PlayMode_Diamond) traveller.Tap("CommonDialog/YesBtnObj");
        ChooseCharacters(characters);
        traveller.PlayScoredLevel(pause: pause);
        Return();
    }

    /// <summary>Opens a city from the card of its first level.</summary>
    public void FlyTo(City city)
    {
        var first = $"{LevelsOf(city)[0]}";
        Open();
        ScrollTo(first);
        traveller.Tap(first, "UnlockBtn", "YesButton");
        Return();
        Assert.True(World.GetCityCanUnlock((int)city), $"{city} is still locked.");
    }

    public void BuildAll(City city)
    {
        foreach (var level in LevelsOf(city).Where(level => World.GetPuzzleLevelStarNum(level) < MostStars))
            Build(level, World.GetRoleCountByPuzzleName(level));
    }

    /// <summary>Goes back to the second world, also after a guide that leads home.</summary>
    private void Return()
    {
        traveller.SettleOn(GameState.SecondWorldPanel, GameState.MyWorld);
        if (Traveller.Front == GameState.MyWorld) Open();
    }

    private static List<PuzzleName> LevelsOf(City city) =>
        World.GetCity((int)city)!.CityLevels.ConvertAll(level => (PuzzleName)level.levelId);

    /// <summary>Takes the best characters along, unless a guide has chosen them.</summary>
    private void ChooseCharacters(int count)
    {
        traveller.SettleOn(GameState.CharacterChoicePanel, GameState.BattleUI);
        if (Traveller.Front == GameState.BattleUI) return;

        var picker = game.App.World.FindComponent<CharacterPicker>()!;
        for (var card = picker.Chosen.Count + 1; card <= count && traveller.Sees($"Card{card}"); card++) traveller.Tap($"Card{card}");
        traveller.Tap("btnOKObj");
    }

    private void ScrollTo(string island) => traveller.ScrollTo(game.App.World.FindComponent<SecondWorldPanel>()!.List, island);
}
