namespace Brenvale.Game.Activities.TieIns;

/// <summary>One physical model, with its pages in two outside shops.</summary>
/// <param name="NameId">The level that it is the model of.</param>
public sealed record EntityModelData(int Id, string Desc, int NameId, string TbUrl, string JdUrl);
