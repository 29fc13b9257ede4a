/*
 * Draws small scenes with OpenGL and compares single pixels of the result. The callback given to
 * DrawnScene runs on the window's thread after a reset of the static state, and the test waits
 * until the screenshot is there. AddCamera, Board and At belong together: the camera shows 8 units
 * on 240 pixels, a board is 60 pixels wide, and At turns units into pixels by the same scale of
 * 30. A change to one of them needs a change to the others.
 */
using System.Numerics;

namespace Quorvanel.Engine.Tests;

/// <summary>Tests that compare the pixels of the real window.</summary>
public class DrawingTests
{
    private static readonly Color32 _red = new(255, 0, 0);
    private static readonly Color32 _green = new(0, 255, 0);
    private static readonly Color32 _blue = new(0, 0, 255);
    private static readonly Color32 _black = new(0, 0, 0);

    [DrawnFact]
    public void FrontFacesShowAlsoOnMirroredThings()
    {
        var image = DrawnScene.Draw(() =>
        {
            AddCamera();
            Add(Board(), _red).Transform.Position = new Vector3(-2, 0, 0);
            var mirrored = Add(Board(), _green).Transform;
            mirrored.Position = new Vector3(2, 0, 0);
            // A negative scale reverses the order in which the corners appear. Without allowing
            // for that, the renderer would take this front for a back and hide it.
            mirrored.LocalScale = new Vector3(-1, 1, 1);
            // The board shows its back to the camera, so it must be invisible.
            Add(Board(), _blue).Transform.Euler = new Vector3(0, 180, 0);
        });

        Assert.Equal((_red, _black, _green), (At(image, -2, 0), At(image, 0, 0), At(image, 2, 0)));
    }

    [DrawnFact]
    public void ACamerasImageCanBeTheTextureOfAnotherView()
    {
        var target = new RenderTexture(32, 32);
        var image = DrawnScene.Draw(() =>
        {
            // The layers keep the views apart: the outer camera sees only the white board and the
            // inner one only the red board.
            AddCamera(layer: 0);
            var inner = AddCamera(layer: 3);
            inner.Target = target;
            inner.Background = _blue;
            // The inner camera's image is drawn on the board. Its v coordinate grows upward, so its upper half is the board's
            // upper half.
            var seen = Add(Board(), _red);
            seen.GameObject.Layer = 3;
            seen.Transform.Position = new Vector3(0, 3, 0);
            // The red board now reaches from y 0 to 6 and far past both sides, so it fills exactly
            // the upper half of the inner view.
            seen.Transform.LocalScale = new Vector3(20, 3, 1);
            Add(Board(), Color32.White).Material!.Texture = target;
            // The image must be rendered before Read fetches its pixels, which the indexer returns
            // after the drawing is over.
            inner.Render();
            target.Read();
        });

        Assert.Equal((_red, _blue), (At(image, 0, 0.7f), At(image, 0, -0.7f)));
        // Row 0 is the bottom of the image, so the red half is at row 31.
        Assert.Equal((_red, _blue), (target[16, 31], target[16, 0]));
    }

    [DrawnFact]
    public void SeeThroughThingsMixFromFarToNear()
    {
        var image = DrawnScene.Draw(() =>
        {
            // The boards are added in neither order of distance, so the renderer has to sort them.
            AddCamera();
            AddGlass(_red, z: 0);
            AddGlass(_green, z: 1);
            AddGlass(_blue, z: -1);
        });

        // Each board covers half of what is behind it. Green over black gives (0, 128, 0), red
        // over that (128, 64, 0), and blue, the nearest, gives (64, 32, 128).
        Assert.Equal(new Color32(64, 32, 128), At(image, 0, 0));

        static void AddGlass(Color32 color, float z)
        {
            var glass = Add(Board(), color);
            glass.Material = new Material(Shaders.UnlitSeeThrough) { Color = ((Color)color).WithAlpha(0.5f) };
            glass.Transform.Position = new Vector3(0, 0, z);
        }
    }

    [DrawnFact]
    public void FarThingsAreDrawnWithoutTheirFirstPass()
    {
        var image = DrawnScene.Draw(() =>
        {
            AddCamera().IsOrthographic = false;
            // The boards are about 10 units from the camera. A limit of 1000 keeps the blue first
            // pass, which then shows through the half-transparent red, while a limit of 1 drops it
            // and leaves red over black.
            AddInTwoPasses(x: -2, firstPassDistance: 1000);
            AddInTwoPasses(x: 2, firstPassDistance: 1);
        });

        Assert.Equal((new Color32(128, 0, 127), new Color32(128, 0, 0)), (At(image, -2, 0), At(image, 2, 0)));

        static void AddInTwoPasses(float x, float firstPassDistance)
        {
            var board = Add(Board(), _red);
            board.Transform.Position = new Vector3(x, 0, 0);
            board.Material = new Material(Shaders.UnlitSeeThrough)
            {
                Color = ((Color)_red).WithAlpha(0.5f),
                FirstPass = new Material(Shaders.Unlit) { Color = _blue },
                FirstPassDistance = firstPassDistance,
            };
        }
    }

    [DrawnFact]
    public void ImagesWithATransparentBackgroundKeepTheirColors()
    {
        var target = new RenderTexture(8, 8);
        var copy = new RenderTexture(8, 8);
        DrawnScene.Draw(() =>
        {
            var camera = AddCamera();
            camera.Target = target;
            camera.Background = Color.Clear;
            var glass = Add(Board(), _green);
            glass.Material = new Material(Shaders.UnlitSeeThrough) { Color = new Color(1, 0.6f, 0, 0.4f) };
            // Eight units fall on eight rows, so the board covers only rows 3 and 4. Row 4 shows
            // the glass and row 0 the bare background.
            glass.Transform.LocalScale = new Vector3(10, 1, 1);
            camera.Render();
            target.Read();
            Rendering.Blit(target, copy);
            copy.Read();
        });

        // The color must be stored as it was given, with 0.6 as 153 and an alpha of 0.4 as 102.
        // Ordinary mixing with the clear background would darken it to about (102, 61, 0, 41).
        Assert.Equal((new Color32(255, 153, 0, 102), default(Color32)), (target[4, 4], target[4, 0]));
        Assert.Equal((target[4, 4], target[4, 0]), (copy[4, 4], copy[4, 0]));
    }

    [DrawnFact]
    public void LightsShineOnTheirLayersOnly()
    {
        var image = DrawnScene.Draw(() =>
        {
            Rendering.Ambient = new Color(0.2f, 0.2f, 0.2f);
            AddCamera();
            var lamp = new GameObject("lamp").AddComponent<Light>();
            // The mask holds only layer 4, so the board on layer 0 gets nothing but the ambient
            // light.
            lamp.LayerMask = 1 << 4;
            lamp.Intensity = 0.4f;
            AddLit(-2, layer: 0);
            AddLit(2, layer: 4);
        });

        // Ambient light alone gives 0.2 * 255 = 51. The lamp shines straight at the board and adds
        // 0.4, which gives 0.6 * 255 = 153.
        Assert.Equal((51, 153), (At(image, -2, 0).R, At(image, 2, 0).R));

        static void AddLit(float x, int layer)
        {
            var thing = Add(Board(), Color32.White);
            thing.Material = new Material(Shaders.Lit);
            thing.GameObject.Layer = layer;
            thing.Transform.Position = new Vector3(x, 0, 0);
        }
    }

    [DrawnFact]
    public void NumbersComeFromTheRendererElseTheMaterialElseTheShader()
    {
        var shader = Shader.Parse("number", """
            ---- vertex
            void main() { gl_Position = ScreenPosition(); }
            ---- fragment
            uniform float Brightness = 0.2;
            out vec4 color;
            void main() { color = vec4(vec3(Brightness), 1.0); }
            """);
        var image = DrawnScene.Draw(() =>
        {
            AddCamera();
            var bright = new Material(shader);
            bright.Values.Set("Brightness", 1);
            AddWith(bright, -3);
            // This board shares its material with the one before it, so its own value must win
            // here without changing the material.
            var own = AddWith(bright, 0).Values = new ShaderValues();
            own.Set("Brightness", 0.6f);
            // Nothing is set for this one, so the shader's 0.2 must come back as 51 and not the
            // value of an earlier draw.
            AddWith(new Material(shader), 3);
        });

        Assert.Equal((255, 153, 51), (At(image, -3, 0).R, At(image, 0, 0).R, At(image, 3, 0).R));

        static Renderer AddWith(Material material, float x)
        {
            var thing = Add(Board(), Color32.White);
            thing.Material = material;
            thing.Transform.Position = new Vector3(x, 0, 0);
            return thing;
        }
    }

    [DrawnFact]
    public void LinesAreAsWideAsTheySay()
    {
        var image = DrawnScene.Draw(() =>
        {
            AddCamera().IsOrthographic = false;
            var line = new GameObject("line").AddComponent<LineRenderer>();
            line.Width = 6;
            // One end of the line is far behind the camera.
            line.SetPoints([new Vector3(0, -1, -100), new Vector3(0, -1, 1000)]);
        });

        // Counts the white pixels of one row below the centre. The width is meant in pixels and
        // must not shrink with distance, and one pixel more or less is allowed for the edges.
        var row = Enumerable.Range(0, DrawnScene.Width).Count(x => image[x, DrawnScene.Height / 4] == Color32.White);
        Assert.InRange(row, 5, 7);
    }

    [DrawnFact]
    public void AWindowOfAnotherShapeHasBars()
    {
        Texture? image = null;
        DrawnScene.Run(device =>
        {
            // The screen starts twice as wide as the window it is then resized to. Its shape fits
            // in 320 by 120 pixels, which leaves two bars of 60 pixels, a quarter of the height
            // each.
            Screen.Start(DrawnScene.Width * 2, DrawnScene.Height);
            Screen.Resize(DrawnScene.Width, DrawnScene.Height);
            AddCamera().Background = _blue;
            Rendering.DrawFrame(device);
            image = device.ReadWindow();
        });

        var bar = DrawnScene.Height / 4;
        // These rows are 59, 60, 179 and 180, the pixels on either side of both borders.
        int[] rows = [bar - 1, bar, DrawnScene.Height - bar - 1, DrawnScene.Height - bar];
        Assert.Equal([_black, _blue, _blue, _black], rows.Select(y => image![DrawnScene.Width / 2, y]));
    }

    [DrawnFact]
    public void AWindowWithoutCamerasIsBlack()
    {
        // Two blue frames are presented first, so that both buffers of a double-buffered window
        // hold blue and a frame that isn't cleared would show it.
        DrawnScene.Draw(() => AddCamera().Background = _blue);
        DrawnScene.Draw(() => AddCamera().Background = _blue);

        Assert.Equal(_black, At(DrawnScene.Draw(() => { }), 0, 0));
    }

    [DrawnFact]
    public void UnusedResourcesAreFreedWithoutSideEffects()
    {
        for (var round = 0; round < 3; round++)
        {
            var texture = new Texture(1, 1, [_green]);
            var mesh = Board();
            var image = DrawnScene.Draw(() =>
            {
                AddCamera();
                Add(mesh, Color32.White).Material!.Texture = texture;
            });
            // The test's own thread destroys these, not the one that owns OpenGL. Drawing in the
            // next round must still work with new resources.
            texture.Destroy();
            mesh.Destroy();
            Assert.Equal(_green, At(image, 0, 0));
        }
    }

    /// <summary>Adds a camera that sees 8 units from bottom to top, at 30 pixels each.</summary>
    private static Camera AddCamera(int? layer = null)
    {
        var camera = new GameObject("camera").AddComponent<Camera>();
        camera.Transform.Position = new Vector3(0, 0, -10);
        camera.IsOrthographic = true;
        camera.OrthographicSize = 4;
        camera.Clear = Clear.Color;
        // Without a layer the camera keeps the mask it was created with.
        if (layer != null)
            camera.LayerMask = 1u << layer.Value;
        return camera;
    }

    private static MeshRenderer Add(Mesh mesh, Color32 color)
    {
        var thing = new GameObject("thing").AddComponent<MeshRenderer>();
        thing.Mesh = mesh;
        thing.Material = new Material(Shaders.Unlit) { Color = color };
        return thing;
    }

    /// <summary>Creates a board two units wide and high, whose front faces the camera.</summary>
    private static Mesh Board()
    {
        var mesh = new Mesh();
        // The corners go clockwise as the camera sees them. The opposite order would turn the
        // front away and make the board invisible.
        mesh.SetVertices(
            [new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0)],
            Enumerable.Repeat(-Vector3.UnitZ, 4).ToArray(),
            [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
            []);
        mesh.AddQuads(0, 1);
        return mesh;
    }

    /// <summary>
    /// The point (0, 0) is the middle pixel, and y grows upward as the rows do: x = -2 is column
    /// 160 - 60 = 100. The scale is exact only for the orthographic view of AddCamera.
    /// </summary>
    private static Color32 At(Texture image, float x, float y) =>
        image[(int)(DrawnScene.Width / 2 + x * 30), (int)(DrawnScene.Height / 2 + y * 30)];
}
