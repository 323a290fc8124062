using System.Numerics;
using Brenvale.Engine;

namespace Brenvale.Game.Framework;

/// <summary>Work on scene objects, pictures, texts and cameras.</summary>
public static partial class U2Utils
{
    /// <summary>The object and everything below it by name; a later one replaces an earlier one of its name.</summary>
    public static Dictionary<string, SceneObject> CollectAllGameObjects(SceneObject root)
    {
        var objectMap = new Dictionary<string, SceneObject>();
        CollectAllGameObject(objectMap, root);
        return objectMap;
    }

    public static void CollectAllGameObject(Dictionary<string, SceneObject> objectMap, SceneObject item)
    {
        objectMap[item.Name] = item;
        foreach (var child in item.Children) CollectAllGameObject(objectMap, child);
    }

    /// <summary>Gives an image its picture's size, made smaller where it would be higher than <paramref name="heightValue"/>.</summary>
    public static void SetImageSize(Image? img, float heightValue)
    {
        if (img == null) return;
        img.SetNativeSize();
        var size = img.Rect!.Size;
        if (heightValue < size.Y) img.Rect.Size = size * (heightValue / size.Y);
    }

    /// <summary>Underlines a text: a copy of it below it shows a line of its width.</summary>
    public static void AddTextLine(Text? text, float yDelta = -20)
    {
        if (text == null) return;
        var line = text.Owner.Copy(text.Owner).Get<Text>()!;
        line.Name = "Underline";
        line.Owner.LocalScale = Vector3.One;
        line.Rect!.Fill();
        line.Rect.AnchoredPosition = new Vector2(0, yDelta);
        line.Text = "_";
        line.Text = new string('_', Math.Max((int)MathF.Round(text.PreferredWidth / MathF.Max(line.PreferredWidth, 1)), 1));
    }
}
