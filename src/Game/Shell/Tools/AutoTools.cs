using System.Collections;
using Brenvale.Engine;
using Brenvale.Game.Puzzle;

namespace Brenvale.Game.Shell;

/// <summary>Takes pictures of a level's model from its four sides, for whoever draws the pictures of the level.</summary>
public sealed class AutoTools : Component
{
    private const string PicturePlace = "../TexturePacker";
    private const string Glass = "Mobile/GlassReflecte";
    private const string EditorGlass = "Hidden/Mobile/GlassReflecte";
    private const string ScenePrefix = "Level";

    /// <summary>How the names of the pictures begin: with that of the object.</summary>
    [NotStored]
    public string AssembleName = "A";

    /// <summary>The folder of the cut pictures: the scene's name without its first word.</summary>
    [NotStored]
    public string SceneName = "";

    public string Picturename = "";
    public int CurrentAutoScreenShotIndex = 1;

    /// <summary>The side at which the model is to stand after turning.</summary>
    public Direction Direction = Direction.Direction_Front;

    private string PictureName
    {
        get
        {
            var stem = Picturename == "" ? $"{AssembleName}{CurrentAutoScreenShotIndex}" : Picturename;
            return $"{stem}_{PuzzleManager.Instance.CurrentDirect}";
        }
    }

    /// <summary>Names the pictures after a part of the model: "A01_item" gives "A01".</summary>
    public void SetPictureName(string childName) => Picturename = childName.Split('_')[0];

    /// <summary>Saves what the level's camera sees now, whole and cut to the model, without a background.</summary>
    public IEnumerator OnGetModePictureFunction()
    {
        if (Camera.Main is not { } camera)
        {
            Log.Error("[GetModePicture][GetModePictureFunction] 没有找到主界面 CameraContent 相机");
            yield break;
        }

        yield return Wait.EndOfFrame;
        var picture = camera.TakePicture(App.Current.Screen.Width, App.Current.Screen.Height);
        Save(picture, "Screenshot");
        Save(TextureOperation.GetPictureFromAlpha(160, 520, picture, true, 534), $"{SceneName}/TempTexture");
    }

    public void ReplaceEditorGlassShader() => ReplaceShader(Glass, EditorGlass);

    public void BackEditorGlassShader() => ReplaceShader(EditorGlass, Glass);

    protected override void OnStart()
    {
        AssembleName = Name;
        var scene = QPUtils.GetLoadedSceneName();
        SceneName = scene.Length > ScenePrefix.Length ? scene[ScenePrefix.Length..] : scene;
    }

    private void Save(Texture picture, string folder)
    {
        var file = Path.GetFullPath(Path.Combine(QPUtils.PersistentDataPath, PicturePlace, folder, PictureName + ".png"));
        Log.Info("[GetModePicture] fileName = " + file);
        picture.SavePng(file);
    }

    private void ReplaceShader(string from, string to)
    {
        var replacement = new Material(to);
        foreach (var renderer in Owner.GetAllBelow<Renderer>())
        {
            renderer.SharedMaterials = [.. renderer.SharedMaterials.Select(material => material.Shader == from ? replacement : material)];
        }
    }
}
