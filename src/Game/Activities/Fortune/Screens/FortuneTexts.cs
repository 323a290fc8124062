using Brenvale.Game.Characters;

namespace Brenvale.Game.Activities.Fortune;

/// <summary>Names that the tower's screens share.</summary>
internal static class FortuneTexts
{
    private static FortuneManager Tower => FortuneManager.Instance;

    public static string TowerName => Texts.Get(Tower.GetActivityNameLanguageId());

    /// <summary>Leads to the wheel when the tower has nothing left to give.</summary>
    public static string OnlyWheelLeft => Texts.Get(TextId.FortuneOnlyWheelLeft, TowerName, Tower.GetHerHeadName());

    /// <param name="floorId">From 0.</param>
    public static string Floor(int floorId) => Texts.Get(TextId.FortuneFloor, floorId + 1);

    public static string Character(CharactorLevel form) => Tower.Charactor?.GetName(form) ?? "";
}
