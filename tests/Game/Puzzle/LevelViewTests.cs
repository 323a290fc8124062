/*
 * Checks on real levels that a player can hit each open slot and that the model fills the free
 * part of the screen. Both tests open a level through the shared Builder, look at it from its four
 * sides by way of Turn, and leave it before the next one opens. The camera has to be at rest
 * before screen areas are read, because those areas depend on the view.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using static Brenvale.Game.Tests.Puzzle.Builder;

namespace Brenvale.Game.Tests.Puzzle;

public sealed class LevelViewTests : IDisposable
{
    private const float FingerCentimetres = 0.5f;
    private static readonly Vector2[] Asides = [Vector2.Zero, Vector2.UnitX, -Vector2.UnitX, Vector2.UnitY, -Vector2.UnitY];
    private readonly Builder builder = new();

    public void Dispose() => builder.Dispose();

    [Fact]
    public void EverySlotTakesItsPictureOverItsPlaceAndAFingerBesideItFromAllItsSides()
    {
        // Half a centimetre divided by the centimetres of one pixel gives pixels: at 0.01 cm per
        // pixel the finger is 50 pixels wide of the mark.
        var finger = FingerCentimetres / builder.App.Screen.ToCentimetres(1);
        var refused = new List<string>();
        foreach (var row in LocalModelManager.Instance.LevelConfig_Level.GetAllBeans())
        {
            builder.Open((PuzzleName)row.Id);
            // One running number covers stage and side: view 5 is stage 1, side 1. The stage is
            // set only at side 0, and the other three sides follow by turning.
            foreach (var (stage, side) in Enumerable.Range(0, Play.PlacedPieces.Count * 4).Select(view => (view / 4, view % 4)))
            {
                if (side == 0) Play.Placing.SetStage(stage);
                else Turn();
                // AddRange runs the query at once, so the areas and the aim belong to the current
                // view and not to a later one.
                refused.AddRange(
                    from slot in Play.Scene!.Slots.Where(slot => slot.Owner.IsActive)
                    let place = SeenArea(slot.ItemObj!).Centre
                    from aside in Asides
                    where !Play.Placing.Aim(slot.Name, place + aside * finger)
                    select $"{row.NameDes} {slot.Name} {Play.CurrentDirect} {aside}");
            }

            builder.Leave();
        }

        Assert.True(refused.Count == 0, $"{refused.Count} refused: {string.Join(", ", refused.Take(20))}");
    }

    [Theory]
    [InlineData(540, 960)]
    [InlineData(1080, 2340)]
    [InlineData(1536, 2048)]
    [InlineData(1920, 1080)]
    public void TheModelIsLargeAndBetweenTrayAndBarsFromEverySide(int width, int height)
    {
        foreach (var level in new[] { PuzzleName.KyotoPagoda, PuzzleName.JejuCherryBlossomWalk })
        {
            builder.Open(level);
            builder.App.Screen.Resize(width, height);
            builder.App.Run(0.2f);
            var (bottom, top) = (Panel.FinishHide.ScreenArea.Max.Y, Panel.Header.Rect!.ScreenArea.Min.Y);
            for (var side = 0; side < 4; side++)
            {
                var areas = Slots.Select(slot => SeenArea(slot.ItemObj!)).ToList();
                var min = areas.Select(area => area.Min).Aggregate(Vector2.Min);
                var max = areas.Select(area => area.Max).Aggregate(Vector2.Max);
                // The sides must fit exactly, while bottom and top may each be overstepped by one
                // pixel.
                Assert.True(min.X >= 0 && max.X <= width && min.Y >= bottom - 1 && max.Y <= top + 1,
                    $"{level} reaches from {min} to {max}");
                // Filling 65% in one direction is enough, since a tall or a flat model cannot fill
                // both. At a width of 540 that is more than 351 pixels.
                Assert.True(max.X - min.X > width * 0.65f || max.Y - min.Y > (top - bottom) * 0.65f, $"{level} is small: {max - min}");
                Turn();
            }

            builder.Leave();
        }
    }

    private void Turn()
    {
        // The raised speed only shortens the wait; the turn still has to end before the caller
        // measures.
        Play.CameraControl!.SetTurnSpeed(20);
        Play.Placing.Turn(isLeft: true, isByPlayer: true);
        builder.App.RunUntil(() => Play.IsCameraAtRest);
    }
}
