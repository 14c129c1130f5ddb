using System.Numerics;

namespace Segno.Engine;

/// <summary>Draws the world's cameras in order and the overlays over them, and informs renderers when they become visible or invisible.</summary>
internal static class Painter
{
    // Objects that reach further below the ground than this, in world units, never count as hidden in the ground.
    private const float Foundation = 0.5f;

    private static readonly List<Renderer> Renderers = [];
    private static readonly List<Renderer> Advancing = [];
    private static readonly List<Renderer> Changed = [];
    private static readonly List<Camera> Due = [];
    private static readonly PassBuilder Builder = new();
    private static bool isWindowFresh;

    public static IGraphicsDevice Device { get; private set; } = null!;
    public static List<Camera> Cameras { get; } = [];
    public static List<Light> Lights { get; } = [];
    public static List<LensFlare> Flares { get; } = [];

    /// <summary>Whether frames are drawn. If not, renderers still advance.</summary>
    public static bool IsSeen { get; set; } = true;

    public static void Reset(IGraphicsDevice device)
    {
        Device = device;
        IsSeen = true;
        Renderers.Clear();
        Advancing.Clear();
        Changed.Clear();
        Cameras.Clear();
        Lights.Clear();
        Flares.Clear();
        Overlays.Reset();
        InBetween.IsOn = false;
        SceneLook.Reset();
        Quality.Reset();
        Shaders.Reset();
        Material.Reset();
    }

    public static void Add(Renderer renderer)
    {
        renderer.Index = Renderers.Count;
        Renderers.Add(renderer);
    }

    public static void Remove(Renderer renderer)
    {
        var index = renderer.Index;
        renderer.Index = -1;
        if (index < 0 || index >= Renderers.Count || !ReferenceEquals(Renderers[index], renderer)) return;
        Renderers[index] = Renderers[^1];
        Renderers[index].Index = index;
        Renderers.RemoveAt(Renderers.Count - 1);
        renderer.Index = -1;
        if (renderer.IsVisible) Changed.Add(renderer);
    }

    /// <summary>Calls <see cref="Renderer.Advance"/> in every frame until it returns false.</summary>
    public static void AdvanceFromNow(Renderer renderer)
    {
        if (renderer.IsAdvancing) return;
        renderer.IsAdvancing = true;
        Advancing.Add(renderer);
    }

    public static void Show()
    {
        Advance();
        if (!IsSeen) return;
        InBetween.Begin();
        Overlays.Fill();
        isWindowFresh = true;
        Due.Clear();
        foreach (var camera in Cameras)
        {
            var place = Due.Count;
            while (place > 0 && Due[place - 1].Order > camera.Order) place--;
            Due.Insert(place, camera);
        }

        foreach (var camera in Due)
        {
            if (!camera.IsRunning) continue;
            try { Draw(camera); }
            catch (Exception exception) { Log.Caught(exception, $"the picture of {camera.SceneObject.Path}"); }
        }

        Overlays.Draw();
        if (isWindowFresh) ClearWindow();
        InBetween.End();
        TellVisibility();
    }

    /// <summary>
    /// Draws the meshes and materials of a new scene in advance, into a corner of the window that the next frame covers. Otherwise, runs would
    /// stutter when the graphics card first meets a mesh or shader.
    /// </summary>
    public static void Prewarm(SceneObject scene)
    {
        Begin(new SceneObject("Introduction").Add<Camera>(), null, new(0, 0, 1, 1), isWorld: true, isOver: false);
        var known = new HashSet<(Type, Mesh?, ulong)>();
        foreach (var renderer in scene.FindAll<Renderer>(includeInactive: true))
        {
            if (!known.Add((renderer.GetType(), (renderer as MeshRenderer)?.Mesh, renderer.SharedMaterial.Look))) continue;
            try { renderer.Prewarm(Builder); }
            catch (Exception exception) { Log.Caught(exception, $"the first look of {renderer.SceneObject.Path}"); }
        }

        Builder.Flush();
        Device.Draw(Builder.Pass);
        // Also draw into a texture, as a paused run does, because some drivers compile the shaders again for that.
        var texture = RenderTexture.Borrow(1, 1);
        Builder.Pass.Target = texture;
        Device.Draw(Builder.Pass);
        // A pause blurs the image. Without a graphics card, compiling these shaders takes up to 0.2 s.
        var blurred = RenderTexture.Borrow(1, 1);
        Device.Copy(texture, blurred, WholeOf(blurred), new(Shaders.Blur), isBlended: false);
        Device.Copy(texture, blurred, WholeOf(blurred), new(Shaders.BlurTransition), isBlended: false);
        blurred.Return();
        texture.Return();
    }

    public static void Draw(Camera camera)
    {
        camera.BeforeDrawing.Raise();
        var (target, area) = (camera.Target, camera.Area);
        if (!area.IsEmpty)
        {
            var isOver = camera.Clear is CameraClear.DepthOnly or CameraClear.Nothing;
            var picture = BorrowFor(camera, area);
            if (picture is null) Begin(camera, target, area, isWorld: true, isOver);
            else Begin(camera, picture, WholeOf(picture), isWorld: true, isOver);
            Builder.Pass.IsWire = camera.IsWire;
            CollectWorld(camera);
            OfferDepth(camera);
            InBetween.Draw(Builder.Pass);
            if (picture is not null) Finish(camera, picture, target, area, isOver);
        }

        camera.AfterDrawing.Raise();
    }

    public static void Draw(Camera camera, DrawList list)
    {
        var area = camera.Area;
        if (area.IsEmpty) return;
        Begin(camera, camera.Target, area, isWorld: false, isOver: true);
        // The draw list clears the depth itself, before each group of renderers.
        Builder.Pass.ClearsDepth = false;
        list.Draw(Builder);
        InBetween.Draw(Builder.Pass);
    }

    public static void Copy(Texture source, RenderTexture? target, PixelArea area, Material? material, bool isBlended)
    {
        if (target is null && isWindowFresh && (isBlended || area != WholeOf(null))) ClearWindow();
        if (target is null) isWindowFresh = false;
        InBetween.Copy(source, target, area, material, isBlended);
    }

    /// <summary>Reads the pixels of a texture, or of the window if `source` is null.</summary>
    public static void Read(RenderTexture? source, Span<byte> pixels)
    {
        InBetween.Show(1);
        Device.Read(source, pixels);
    }

    public static PixelArea WholeOf(RenderTexture? target) => target is null ? new(0, 0, Device.Width, Device.Height) : new(0, 0, target.Width, target.Height);

    private static void Begin(Camera camera, RenderTexture? target, PixelArea area, bool isWorld, bool isOver)
    {
        if (target is null && isWindowFresh && area != WholeOf(null)) ClearWindow();
        Builder.Begin(camera, target, area, isWorld);
        var pass = Builder.Pass;
        var isFresh = target is null ? isWindowFresh : !ReferenceEquals(target, camera.Target);
        pass.ClearsColor = !isOver || isFresh;
        pass.ClearsDepth = camera.Clear != CameraClear.Nothing || isFresh;
        pass.Background = !isOver ? camera.Background : target is null ? Color.Black : Color.Clear;
        if (target is null) isWindowFresh = false;
    }

    private static void ClearWindow()
    {
        isWindowFresh = false;
        var pass = Builder.Pass;
        pass.Clear();
        pass.Target = null;
        pass.Area = WholeOf(null);
        pass.ClearsColor = true;
        pass.ClearsDepth = true;
        pass.Background = Color.Black;
        InBetween.Draw(pass);
    }

    private static void CollectWorld(Camera camera)
    {
        var frustum = new Frustum(Builder.Pass.View, Builder.Pass.Projection);
        var lastFrustum = new Frustum(Builder.LastViewPoint.View, Builder.LastViewPoint.Projection);
        var layers = camera.Layers;
        var smallest = Quality.SmallestShare * Builder.Pass.Area.Height;
        var (eye, ground, head) = (camera.Transform.Position, Builder.Pass.Look.Ground, Builder.Pass.Look.Head);
        foreach (var renderer in Renderers)
        {
            if (!layers.Has(renderer.SceneObject.Layer) || renderer.IsInInterface) continue;
            // Objects that the quality setting hides count as visible, too, so that scenery that waits to be seen behaves equally at every quality.
            if (frustum.Sees(renderer.Bounds)) renderer.SeenIn = Clock.FrameCount;
            // With frame interpolation, an object that has just left the view can still be visible at its edge.
            else if ((!InBetween.IsOn || !lastFrustum.Sees(renderer.Bounds)) && !IsLoweredIntoView(renderer)) continue;
            if (renderer is MeshRenderer && IsHidden(renderer)) continue;
            if (smallest > 0 && Builder.PixelsOf(renderer.Bounds.Size.Length(), renderer.Bounds.Center) < smallest) continue;
            if (!Quality.HasGlow && renderer.SharedMaterial.Info.IsGlow) continue;
            Builder.Alpha = renderer is MeshRenderer solid && head is { } line ? Closeness.ShareLeft(solid, eye, line) : 1;
            if (Builder.Alpha > 0) renderer.Draw(Builder);
        }

        Builder.Alpha = 1;
        if (camera.Clear == CameraClear.Sky && SceneLook.Sky is { } sky) Builder.AddSky(sky);
        Builder.Flush();
        if (Flares.Count == 0 || !Quality.HasGlow) return;
        var sight = new Sight(Builder.Pass, Renderers, layers);
        foreach (var flare in Flares)
            if (layers.Has(flare.SceneObject.Layer)) flare.Draw(Builder, sight);

        // Returns whether the object is so far away that it is still hidden in the ground.
        bool IsHidden(Renderer renderer)
        {
            var (middle, reach) = (renderer.Bounds.Center, renderer.Bounds.Size / 2);
            var away = Vector3.Abs(middle - eye) - reach;
            return Math.Max(away.X, away.Z) > SceneLook.HiddenBeyond && middle.Y + reach.Y > ground && middle.Y - reach.Y > ground - Foundation
                && !renderer.GoesAlong;
        }

        // Returns whether the object comes into view because distant objects are drawn lower than they are.
        bool IsLoweredIntoView(Renderer renderer)
        {
            if (ground is not { } floor || renderer.GoesAlong || renderer is not MeshRenderer) return false;
            var (middle, reach) = (renderer.Bounds.Center, renderer.Bounds.Size / 2);
            var (away, low) = (Vector3.Abs(middle - eye) + reach, middle.Y - reach.Y);
            var hidden = Math.Clamp((Math.Max(away.X, away.Z) - SceneLook.WholeWithin) / (SceneLook.FlatBeyond - SceneLook.WholeWithin), 0, 1);
            if (hidden == 0 || low <= floor) return false;
            var fall = (low - floor) * hidden * hidden;
            return frustum.Sees(new(middle with { Y = middle.Y - fall / 2 }, renderer.Bounds.Size + new Vector3(0, fall, 0)));
        }
    }

    private static void OfferDepth(Camera camera)
    {
        var readers = Builder.DepthReaders;
        Builder.Pass.ReadsDepth = readers.Exists(IsReading);
        foreach (var effect in camera.Effects)
            if (effect.Info.ReadsDepth) readers.Add(effect);
        var isWanted = readers.Exists(IsReading);
        var pass = Builder.Pass;
        if (!isWanted) camera.Depth = null;
        else if (camera.Depth?.Width != pass.Area.Width || camera.Depth.Height != pass.Area.Height) camera.Depth = new(pass.Area.Width, pass.Area.Height);
        pass.Depth = camera.Depth;
        var (lens, look) = (pass.Projection, pass.Look);
        var fogDepth = look.FogEnd - look.FogStart;
        foreach (var reader in readers)
        {
            reader.SetTexture(DepthPicture.Property, IsReading(reader) ? camera.Depth : null);
            reader.SetVector(DepthPicture.Form, new(lens.M33, lens.M43, lens.M34, lens.M44));
            reader.SetVector(DepthPicture.Fog, look.HasFog ? new(look.FogEnd / fogDepth, 1 / fogDepth, 0, 0) : Vector4.UnitX);
        }

        static bool IsReading(Material reader) => Shaders.IsOn(reader.Info.DepthKeyword);
    }

    // Returns a temporary texture for the camera, or null if the camera can draw directly into its target.
    private static RenderTexture? BorrowFor(Camera camera, PixelArea area)
    {
        var share = camera.Target is null ? Quality.Resolution * camera.Resolution : camera.Resolution;
        if (share == 1 && camera.Effects.Count == 0) return null;
        return RenderTexture.Borrow((int)MathF.Ceiling(area.Width * share), (int)MathF.Ceiling(area.Height * share));
    }

    // Applies the camera's effects and draws the result into the target.
    private static void Finish(Camera camera, RenderTexture picture, RenderTexture? target, PixelArea area, bool isOver)
    {
        for (var i = 0; i < camera.Effects.Count - 1; i++)
        {
            var next = RenderTexture.Borrow(picture.Width, picture.Height);
            Copy(picture, next, WholeOf(next), camera.Effects[i], isBlended: false);
            picture.Return();
            picture = next;
        }

        // The image is smoothed only if it has effects, because smoothing an enlarged image is slow without a graphics card.
        picture.IsSmooth = camera.Effects.Count > 0;
        Copy(picture, target, area, camera.Effects is [.., var last] ? last : null, isBlended: isOver);
        picture.Return();
    }

    private static void Advance()
    {
        ParticleSystem.Count(Advancing);
        // The list is read backwards, because renderers can be added during the loop. They advance from the next frame on.
        for (var i = Advancing.Count - 1; i >= 0; i--)
        {
            if (Advancing[i].Advance()) continue;
            Advancing[i].IsAdvancing = false;
            Advancing.RemoveAt(i);
        }
    }

    private static void TellVisibility()
    {
        foreach (var renderer in Renderers)
            if (renderer.IsVisible != (renderer.SeenIn == Clock.FrameCount)) Changed.Add(renderer);

        for (var i = 0; i < Changed.Count; i++)
        {
            var renderer = Changed[i];
            var isVisible = renderer.Index >= 0 && renderer.SeenIn == Clock.FrameCount;
            if (renderer.IsGone || renderer.IsVisible == isVisible) continue;
            renderer.IsVisible = isVisible;
            renderer.VisibilityChanged.Raise(isVisible);
        }

        Changed.Clear();
    }
}
