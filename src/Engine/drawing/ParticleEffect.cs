using System.Numerics;
using Raylib_cs;

namespace Brinecast.Engine;

/// <summary>What one kind of particle does. Each particle gets a random value from every range. Distances are in the effect's own space.</summary>
public sealed record ParticleKind(Texture Texture)
{
    public int Count { get; init; } = 20;
    /// <summary>Seconds within which all of them are sent; 0 sends them at once.</summary>
    public float Duration { get; init; }
    public bool Loop { get; init; }
    public (float From, float To) Life { get; init; } = (0.6f, 1);
    public (float From, float To) Speed { get; init; } = (1, 2);
    public (float From, float To) Size { get; init; } = (0.1f, 0.2f);
    /// <summary>Its size at the end of its life, as a part of that at the start.</summary>
    public float Grow { get; init; } = 1;
    /// <summary>Height by width.</summary>
    public float Tall { get; init; } = 1;
    /// <summary>Half the sides of the box in which they start.</summary>
    public Vector3 Box { get; init; }
    public Vector3 Direction { get; init; } = Vector3.UnitY;
    /// <summary>How far they stray from the direction, in degrees; 180 is all around.</summary>
    public float Angle { get; init; } = 25;
    public float Gravity { get; init; }
    /// <summary>How strongly a particle is slowed: with 1, about a third of its speed is left after a second; with 2, an eighth.</summary>
    public float Drag { get; init; }
    /// <summary>The most degrees that a particle turns in a second, either way.</summary>
    public float Spin { get; init; }
    /// <summary>Degrees that all of them lean to the left.</summary>
    public float Tilt { get; init; }
    /// <summary>How far they swing to either side, as bubbles do.</summary>
    public float Swing { get; init; }
    public Color From { get; init; } = Color.White;
    public Color To { get; init; } = new(255, 255, 255, 0);
    /// <summary>They fade in and out again, instead of changing from the first colour to the last.</summary>
    public bool Fades { get; init; }
    public Blend Blend { get; init; } = Blend.Alpha;
    /// <summary>They lie on the water instead of facing the camera, as rings do.</summary>
    public bool Flat { get; init; }
    /// <summary>They come out of the water, so its surface mustn't cut them off where they dip into it.</summary>
    public bool Wet { get; init; }
    /// <summary>They go their own way: they stay behind when the effect moves, and fall straight down however it is turned.</summary>
    public bool Free { get; init; }
    /// <summary>Drops of water: they get longer the faster they fly, and end where they fall below height 0, which is that of the sea.</summary>
    public bool Drops { get; init; }
}

/// <summary>Plays from the start whenever it is switched on.</summary>
public sealed class ParticleEffect : Renderer
{
    struct Particle
    {
        public Vector3 Position, Velocity;
        public float Age, Life, Size, Turn, Spin, Phase;
    }

    sealed class Emitter(ParticleKind kind)
    {
        public readonly ParticleKind Kind = kind;
        /// <summary>Room for the most that can live at the same time.</summary>
        public readonly Particle[] Alive = new Particle[kind.Loop
            ? (int)(kind.Count * MathF.Max(1, kind.Life.To / MathF.Max(kind.Duration, 0.01f))) + kind.Count
            : kind.Count];
        public int Count;
        /// <summary>How many should have been sent until now, with a fraction of the next one. In a loop only that fraction is kept.</summary>
        public float Due;
    }

    const float Crest = 0.12f;                                       // as high as waves rise

    Emitter[] _emitters = [];
    Random _random = new(1);
    float _reach;                                                    // how far from the effect particles may get

    public IReadOnlyList<ParticleKind> Kinds
    {
        get => [.. _emitters.Select(e => e.Kind)];
        set
        {
            _emitters = [.. value.Select(k => new Emitter(k))];
            _reach = value.Count == 0
                ? 0
                : value.Max(k => k.Box.Length() + k.Speed.To * k.Life.To + k.Size.To * MathF.Max(1, k.Grow) * MathF.Max(1, k.Tall));
        }
    }

    public bool IsPlaying { get; private set; }

    internal override (Vector3 Centre, float Radius) Bounds => (Vector3.Zero, IsPlaying ? _reach : 0);

    protected internal override void OnCreate() => Pass = Pass.Clear;

    protected internal override void OnEnable()
    {
        base.OnEnable();
        Play();
    }

    public void Play()
    {
        _random = new Random(1);
        IsPlaying = true;
        foreach (var emitter in _emitters)
        {
            emitter.Count = 0;
            emitter.Due = 0;
        }
    }

    protected internal override void OnUpdate()
    {
        if (!IsPlaying) return;
        float dt = Time.Delta, scale = ScaleOf(Object.ToWorld);
        bool goesOn = false;
        foreach (var emitter in _emitters)
        {
            var kind = emitter.Kind;
            bool sends = kind.Loop || emitter.Due < kind.Count;
            if (sends)
            {
                float before = emitter.Due;
                emitter.Due = kind.Duration <= 0 ? kind.Count : before + kind.Count * dt / kind.Duration;
                if (!kind.Loop) emitter.Due = MathF.Min(emitter.Due, kind.Count);
                for (int n = (int)emitter.Due - (int)before; n > 0 && emitter.Count < emitter.Alive.Length; n--)
                    emitter.Alive[emitter.Count++] = Send(kind);
                if (kind.Loop) emitter.Due -= (int)emitter.Due;
            }
            Move(emitter, dt, scale);
            goesOn |= sends || emitter.Count > 0;
        }
        IsPlaying = goesOn;
    }

    float Between((float From, float To) range) => range.From + (range.To - range.From) * _random.NextSingle();
    Vector3 Anywhere() => new(_random.NextSingle() * 2 - 1, _random.NextSingle() * 2 - 1, _random.NextSingle() * 2 - 1);

    Particle Send(ParticleKind kind)
    {
        float tilt = kind.Angle * MathF.PI / 180 * MathF.Sqrt(_random.NextSingle()), around = _random.NextSingle() * MathF.Tau;
        var axis = Vector3.Normalize(kind.Direction);
        var side = Vector3.Normalize(Vector3.Cross(axis, MathF.Abs(axis.Y) > 0.9f ? Vector3.UnitX : Vector3.UnitY));
        var direction = axis * MathF.Cos(tilt) + (side * MathF.Cos(around) + Vector3.Cross(axis, side) * MathF.Sin(around)) * MathF.Sin(tilt);
        var place = kind.Box * Anywhere();
        return new Particle
        {
            Position = kind.Free ? Object.ToWorldPoint(place) : place,
            Velocity = (kind.Free ? Vector3.Transform(direction, Object.Rotation) : direction) * Between(kind.Speed),
            Life = Between(kind.Life),
            Size = Between(kind.Size),
            Turn = kind.Spin == 0 ? kind.Tilt * MathF.PI / 180 : _random.NextSingle() * MathF.Tau,
            Spin = kind.Spin * MathF.PI / 180 * (_random.NextSingle() * 2 - 1),
            Phase = _random.NextSingle() * MathF.Tau,
        };
    }

    static float ScaleOf(in Matrix4x4 place) => new Vector3(place.M11, place.M12, place.M13).Length();

    static void Move(Emitter emitter, float dt, float scale)
    {
        var kind = emitter.Kind;
        float way = kind.Free ? dt * scale : dt;
        for (int i = emitter.Count - 1; i >= 0; i--)
        {
            ref var p = ref emitter.Alive[i];
            if ((p.Age += dt) >= p.Life)
            {
                p = emitter.Alive[--emitter.Count];                  // the last one takes the place of the one that ended
                continue;
            }
            p.Velocity.Y -= kind.Gravity * dt;
            p.Velocity *= 1 - MathF.Min(1, kind.Drag * dt);
            p.Position += p.Velocity * way;
            p.Turn += p.Spin * dt;
            if (kind.Drops && p.Position.Y < 0 && p.Velocity.Y < 0) p = emitter.Alive[--emitter.Count];
        }
    }

    /// <summary>Moves a particle towards the eye and makes it smaller by as much. It looks the same, but nothing cuts it off any more.</summary>
    static void Approach(Vector3 eye, ref Vector3 at, ref float half)
    {
        float away = Vector3.Distance(eye, at), share = MathF.Min(0.5f, 1.2f * half / MathF.Max(away, 0.01f));
        at = Vector3.Lerp(at, eye, share);
        half *= 1 - share;
    }

    /// <summary>Turns a drop to where it flies in the picture, and makes it long and thin. Returns its height by width.</summary>
    static float DrawOut(SceneView view, Vector3 velocity, ref float turn, ref float half)
    {
        var way = new Vector2(Vector3.Dot(velocity, view.Right), Vector3.Dot(velocity, view.Up));
        float tall = 1 + 0.3f * way.Length();
        turn = MathF.Atan2(-way.X, way.Y);
        half /= MathF.Sqrt(tall);
        return tall;
    }

    internal override void Draw(SceneView view)
    {
        var (flatX, flatY) = (Vector3.UnitX, Vector3.UnitZ);
        float scale = ScaleOf(Place);
        foreach (var emitter in _emitters)
        {
            var kind = emitter.Kind;
            if (emitter.Count == 0) continue;
            view.Use(kind.Blend, twoSided: true);
            Quads.Begin(kind.Texture);
            for (int i = 0; i < emitter.Count; i++)
            {
                ref var p = ref emitter.Alive[i];
                float t = p.Age / p.Life, half = p.Size * (1 + (kind.Grow - 1) * t) * scale / 2;
                var swing = kind.Swing == 0 ? default : new Vector3(kind.Swing * MathF.Sin(p.Phase + p.Age * 5), 0, 0);
                var at = p.Position + swing;
                if (!kind.Free) at = Vector3.Transform(at, Place);
                if (kind.Flat) at.Y += Crest;
                else if (kind.Wet) Approach(view.Eye, ref at, ref half);
                float turn = p.Turn, tall = kind.Drops ? DrawOut(view, p.Velocity, ref turn, ref half) : kind.Tall;
                var (sin, cos) = MathF.SinCos(turn);
                var (x, y) = kind.Flat ? (flatX, flatY) : (view.Right, view.Up);
                var colour = kind.Fades
                    ? Quads.Mix(new Color(kind.From.R, kind.From.G, kind.From.B, (byte)0), kind.From, 4 * t * (1 - t))
                    : Quads.Mix(kind.From, kind.To, t);
                Quads.Add(at, (x * cos + y * sin) * half, (y * cos - x * sin) * (half * tall), colour);
            }
            Quads.End();
        }
    }
}
