/*
 * Opens a plain Raylib window and draws a given scene with one small shader, as the yardstick for
 * the engine's drawing. The constructor loads the models, their colours and one picture; RunFrame
 * then draws the models in space and the pictures over them in pixels. An instance owns the window
 * from construction to Dispose, and RunFrame is valid only in between.
 */
using System.Numerics;
using Raylib_cs;

namespace Brenvale.Benchmarks.Window;

/// <summary>The measure for our own drawing: the same models and pictures, straight through the library and nothing else.</summary>
internal sealed unsafe class BareLoop : IDisposable
{
    /// <summary>
    /// Raylib finds these attributes and matrices by their names, so a renamed one would no longer
    /// be filled.
    /// </summary>
    private const string VertexSource = """
        #version 330
        in vec3 vertexPosition; in vec2 vertexTexCoord; in vec3 vertexNormal; in vec4 vertexColor;
        uniform mat4 mvp; uniform mat4 matModel; uniform mat4 matNormal;
        out vec2 uv; out vec4 tint; out vec3 normal; out vec3 place;
        void main()
        {
            uv = vertexTexCoord; tint = vertexColor;
            normal = mat3(matNormal) * vertexNormal; place = vec3(matModel * vec4(vertexPosition, 1));
            gl_Position = mvp * vec4(vertexPosition, 1);
        }
        """;

    /// <summary>
    /// A surface facing straight up gets 0.6 of ambient light and about 0.78 from the lamp; one
    /// facing straight down gets 0.3 and nothing from the lamp. The shine adds at most 0.1.
    /// </summary>
    private const string FragmentSource = """
        #version 330
        in vec2 uv; in vec4 tint; in vec3 normal; in vec3 place;
        uniform sampler2D texture0; uniform vec4 colDiffuse; uniform vec3 eye;
        out vec4 result;
        void main()
        {
            vec3 facing = normalize(normal);
            vec3 lamp = normalize(vec3(-0.4, 0.8, 0.5));
            float shine = pow(max(dot(facing, normalize(lamp + normalize(eye - place))), 0), 32);
            vec3 light = mix(vec3(0.3), vec3(0.6), facing.y * 0.5 + 0.5) + max(dot(facing, lamp), 0) + shine * 0.1;
            result = vec4(texture(texture0, uv).rgb * tint.rgb * colDiffuse.rgb * light, 1);
        }
        """;

    private readonly Model[] models;
    private readonly BareScene scene;
    private readonly Texture2D picture;

    public BareLoop(int width, int height, BareScene scene)
    {
        (this.scene, models) = (scene, new Model[scene.Models.Count]);
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        // The flag counts for a window created afterwards, and the shader, meshes and texture
        // below need the graphics context that InitWindow creates.
        Raylib.SetConfigFlags(ConfigFlags.Msaa4xHint);
        Raylib.InitWindow(width, height, "bare");
        var shader = Raylib.LoadShaderFromMemory(VertexSource, FragmentSource);
        for (var i = 0; i < models.Length; i++)
        {
            models[i] = Raylib.LoadModelFromMesh(Copy(scene.Models[i].Mesh));
            models[i].Materials[0].Shader = shader;
            var color = MeasuredScene.ColorOf(i);
            // The casts cut off the fraction: a channel of 0.5 becomes 127.5 and is stored as 127.
            models[i].Materials[0].Maps[0].Color =
                new Color((byte)(color.R * 255), (byte)(color.G * 255), (byte)(color.B * 255), (byte)255);
        }

        fixed (byte* pixels = MeasuredScene.Checkers(64))
        {
            picture = Raylib.LoadTextureFromImage(
                new Image { Data = pixels, Width = 64, Height = 64, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 });
        }
    }

    public void RunFrame()
    {
        Raylib.BeginDrawing();
        Raylib.ClearBackground(Color.Beige);
        Raylib.BeginMode3D(scene.Camera);
        for (var i = 0; i < models.Length; i++) Raylib.DrawModel(models[i], scene.Models[i].Place, 1, Color.White);
        Raylib.EndMode3D();
        for (var i = 0; i < scene.Pictures.Count; i++)
        {
            var area = scene.Pictures[i];
            var to = new Rectangle(area.Min, area.Size);
            Raylib.DrawTexturePro(picture, new Rectangle(0, 0, 64, 64), to, Vector2.Zero, 0, Color.White);
        }

        Raylib.EndDrawing();
    }

    public void Dispose() => Raylib.CloseWindow();

    /// <summary>
    /// The z axis changes sign to suit Raylib's right-handed space, and normals turn with the
    /// positions, or the light would fall on the wrong sides. Indices come in threes: 36 of them
    /// make 12 triangles.
    /// </summary>
    private static Mesh Copy(Engine.Mesh original)
    {
        var mesh = new Mesh(original.Vertices.Length, original.Indices.Length / 3);
        mesh.AllocVertices();
        mesh.AllocNormals();
        mesh.AllocTexCoords();
        mesh.AllocColors();
        mesh.AllocIndices();
        for (var i = 0; i < original.Vertices.Length; i++)
        {
            var vertex = original.Vertices[i];
            mesh.VerticesAs<Vector3>()[i] = vertex.Position * new Vector3(1, 1, -1);
            mesh.NormalsAs<Vector3>()[i] = vertex.Normal * new Vector3(1, 1, -1);
            mesh.TexCoordsAs<Vector2>()[i] = vertex.Uv;
            mesh.ColorsAs<uint>()[i] = vertex.Color;
        }

        original.Indices.CopyTo(mesh.IndicesAs<ushort>());
        // UploadMesh writes the buffer ids into the struct, so it comes after the filling and
        // before the return.
        Raylib.UploadMesh(ref mesh, false);
        return mesh;
    }
}
