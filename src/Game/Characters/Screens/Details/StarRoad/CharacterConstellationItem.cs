/*
 * Places the stars and lines of a constellation and shows how far the character has come.
 * SetConstellationInfo paints the resting state, while PlayConstellationAnimation steps back by
 * one star and plays the newest one in. Both go through Light, which first kills the motions
 * running on this component. Child 0 of each node is the lit star and child 0 of each line the
 * image that fills up, and LineList needs at least as many children as NodeList.
 */
using System.Numerics;
using Brenvale.Engine;
using Brenvale.Game.ConfigTables;
using Brenvale.Game.Home;

namespace Brenvale.Game.Characters;

/// <summary>
/// The stars of a constellation, placed as its table row says. Line i runs from star i to the next one; the last line closes the figure,
/// which takes on colour from star to star.
/// </summary>
public sealed class CharacterConstellationItem : Component
{
    private const float LineSeconds = 0.5f;

    public Image Figure = null!;
    public Image Shadow = null!;
    public SceneObject NodeList = null!;
    public SceneObject LineList = null!;
    public SceneObject NextStar = null!;
    public ParticleEffect NodeEffect = null!;

    /// <param name="isOpen">A closed road shows no star to light next.</param>
    public void SetConstellationInfo(CharacterData data, bool isOpen)
    {
        (Figure.Sprite, Shadow.Sprite) = CharacterStarRoadManager.Instance.GetConstellationSprites(data.Id);
        // A cell such as "50_50|60_30" gives the centre and a point 10 percent to the right of it
        // and 20 percent above. Entries without exactly two parts are dropped, and a missing row
        // places nothing.
        var cell = LocalModelManager.Instance.ConstellationConfig_CharUp.GetBeanById((int)data.CharacterConstellation)?.NodeData ?? "";
        var points = cell.Split('|').Select(point => point.Split('_')).Where(point => point.Length == 2)
            .Select(point => PointAt(IdList.Number(point[0]), IdList.Number(point[1]))).ToList();
        for (var i = 0; i < Math.Min(points.Count, NodeList.Children.Count); i++) Place(i, points[i], points[(i + 1) % points.Count]);

        var isComplete = data.MaxAstrology > 0 && data.CurAstrology >= data.MaxAstrology;
        // Lines number one less than stars until the figure is complete: 3 of 7 gives 3 stars and
        // 2 lines, 7 of 7 gives 7 and 7.
        Light(data.CurAstrology, isComplete ? points.Count : data.CurAstrology - 1);
        PointAtNext(isOpen ? data.CurAstrology : points.Count);
    }

    /// <summary>Draws the line to the newest star and lights it.</summary>
    public void PlayConstellationAnimation(int curAstrology, bool isMaxAstrology)
    {
        if (curAstrology < 1 || curAstrology > NodeList.Children.Count) return;
        Light(curAstrology - 1, curAstrology - 2);
        PointAtNext(curAstrology - 1);
        if (curAstrology == 1) LightStar(0);
        else
            Draw(curAstrology - 2).OnDone(() =>
            {
                LightStar(curAstrology - 1);
                if (isMaxAstrology) Draw(curAstrology - 1);
            });
    }

    /// <summary>The table counts in percent of the picture, from its upper left.</summary>
    private Vector2 PointAt(int x, int y) => new Vector2(x - 50, 50 - y) / 100 * Owner.Rect!.Size;

    private Image LineOf(int index) => LineList.Children[index].Children[0].Get<Image>()!;

    private SceneObject StarOf(int index) => NodeList.Children[index].Children[0];

    private void Place(int index, Vector2 point, Vector2 next)
    {
        // The line is centred between its stars and turned towards the next: from (0, 0) to (30,
        // 40) it sits at (15, 20), 50 wide, at about 53 degrees.
        var (line, way) = (LineList.Children[index], next - point);
        NodeList.Children[index].Rect!.AnchoredPosition = point;
        (line.Rect!.AnchoredPosition, line.Rect.Width) = ((point + next) / 2, way.Length());
        line.LocalAngles = new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)));
    }

    private void Light(int stars, int lines)
    {
        // A motion still running would go on changing the fill and the colour set below.
        Animate.Kill(this);
        SetColored(ShareOf(stars));
        for (var i = 0; i < NodeList.Children.Count; i++)
        {
            StarOf(i).SetActive(i < stars);
            LineOf(i).FillAmount = i < lines ? 1 : 0;
        }
    }

    private void LightStar(int index)
    {
        StarOf(index).SetActive(true);
        NodeEffect.Owner.Position = StarOf(index).Rect!.WorldCentre;
        NodeEffect.Play();
        HomeUi.PlaySound("star");
        PointAtNext(index + 1);
        Animate.Float(this, () => Figure.Color.A, SetColored, ShareOf(index + 1), LineSeconds);
    }

    private void SetColored(float share) => Figure.Color = Figure.Color with { A = share };

    /// <summary>
    /// The cast keeps the fraction: 3 stars of 6 give an alpha of 0.5, where whole numbers would
    /// give 0.
    /// </summary>
    private float ShareOf(int stars) => stars / (float)NodeList.Children.Count;

    private void PointAtNext(int index)
    {
        // An index equal to the number of nodes means that no star is left, and hides the marker.
        NextStar.SetActive(index < NodeList.Children.Count);
        if (NextStar.ActiveSelf) NextStar.Rect!.AnchoredPosition = NodeList.Children[index].Rect!.AnchoredPosition;
    }

    private Motion Draw(int index)
    {
        var line = LineOf(index);
        // Starts from the current fill, which Light has set to 0, and returns the motion so that
        // the caller can chain the next step.
        return Animate.Float(this, () => line.FillAmount, value => line.FillAmount = value, 1, LineSeconds).Ease(Ease.Linear);
    }
}
