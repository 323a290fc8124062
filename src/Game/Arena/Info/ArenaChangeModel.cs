using Brenvale.Engine;
using Brenvale.Game.Activities.Hub;
using Brenvale.Game.Home;
using Brenvale.Protocol;

namespace Brenvale.Game.Arena;

/// <summary>The kits whose models would do better in the next battles. Its data is the server's list of them.</summary>
public sealed class ArenaChangeModel : DataPanelBase
{
    /// <summary>Hidden; every row is a copy of it.</summary>
    public ArenaModelItem Row = null!;

    /// <summary>Shown when every kit that would help is finished.</summary>
    public SceneObject Nothing = null!;

    public override void Init(object? data)
    {
        var released = GameReleaseManager.Instance.GetThemeArray();
        var kits = ((data as ArenaChangeModelData)?.data ?? [])
            .Where(kit => released.Contains(PlayerDataManager.Instance.GetActivityThemeId((Kit)kit))).ToList();
        Row.ShowCopies(kits, (row, kit) => row.InitData((Kit)kit));
        Nothing.SetActive(kits.Count == 0);
    }

    public override void Reset()
    {
    }

    private void OnClose() => HomeUi.Close(GameState.ArenaChangeModelPanel);
}
