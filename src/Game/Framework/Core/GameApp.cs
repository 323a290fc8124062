using Brenvale.Engine;
using Brenvale.Game.Activities.Workshop;
using Brenvale.Game.Progress;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Framework;

/// <summary>The core of the running game: event bus, data modules, states and scenes, for everybody to reach.</summary>
public sealed class GameApp : Component
{
    private static readonly AppLocal<GameApp?> started = new();

    public EventSystemManager m_event = null!;
    public DataModuleManager m_data = null!;
    public StateManager m_state = null!;
    public ScenesManager m_scene = null!;

    public static EventSystemManager Event => started.Value!.m_event;

    public static DataModuleManager Data => started.Value!.m_data;

    public static StateManager State => started.Value!.m_state;

    public static ScenesManager Scene => started.Value!.m_scene;

    public bool IsStarUp { get; private set; }

    /// <summary>Makes the four managers known and fills them. Frames pass by without effect before this.</summary>
    public void StarUp()
    {
        started.Value = this;
        RegisterAllDataModules(m_data);
        RegisterAllStates(m_state);
        IsStarUp = true;
    }

    public void OnUpdate()
    {
        if (!IsStarUp) return;
        var clock = App.Current.Clock;
        m_event.OnUpdate();
        m_state.OnUpdate(clock.FrameTime, clock.UnscaledFrameTime);
        m_scene.OnUpdate();
    }

    private static void RegisterAllDataModules(DataModuleManager datas)
    {
        datas.RegisterDataModule(new CouplecardGameDataModule());
        datas.RegisterDataModule(new DailyTaskDataModule());
        datas.RegisterDataModule(new OneClickStitchingDataModule());
    }

    private static void RegisterAllStates(StateManager states)
    {
        states.RegisterState(new SelectLevelState());
        states.RegisterState(new CouplecardState());
        states.RegisterState(new PuzzleLevelState());
        states.RegisterState(new OtherPlayerInfoLevelState());
        states.RegisterState(new CharactorShowState());
        states.RegisterState(new ArenaBattleState());
        states.RegisterState(new ChangeLevelState());
        states.RegisterState(new GetCharactorState());
        states.RegisterState(new PetHomeState());
        states.RegisterState(new PetShowState());
        states.RegisterState(new GetPetState());
        states.RegisterState(new SmallHouseState());
    }
}
