using System.Numerics;
using nkast.Aether.Physics2D.Dynamics;
using nkast.Aether.Physics2D.Dynamics.Contacts;
using nkast.Aether.Physics2D.Dynamics.Joints;
using Platform.Scene;
using Kind = nkast.Aether.Physics2D.Dynamics.BodyType;
using Point = nkast.Aether.Physics2D.Common.Vector2;
using Solid = nkast.Aether.Physics2D.Dynamics.Body;
using Space = nkast.Aether.Physics2D.Dynamics.World;

namespace Platform.Physics;

/// <summary>An object as the solver knows it. Before a step it goes where the object is seen, and after it the object goes where the
/// solver has brought it.</summary>
internal sealed class Twin
{
    private const float Gravity = -9.81f;

    /// <summary>Scenery that is put further away in one frame has not pushed what lies between.</summary>
    private const float LongestPush = 1;

    /// <summary>From this speed on, the solver looks for what lies between two steps. That costs time and leaves garbage.</summary>
    private const float Fast = 20;
    private const float Creeping = 0.1f;

    private readonly Body? body;
    private (BodyType, BodyFreeze, float, float)? settings;
    private Vector2 seen;
    private float turn;
    private bool isLed;

    /// <param name="space">Where the solver works.</param>
    /// <param name="thing">The object.</param>
    /// <param name="body">What makes it heavy; without it, it belongs to the scenery.</param>
    public Twin(Space space, SceneObject thing, Body? body)
    {
        (Thing, this.body) = (thing, body);
        Look();
        Solid = space.CreateBody(ToPoint(seen), turn);
    }

    public SceneObject Thing { get; }

    public Solid Solid { get; }

    /// <summary>From the world into the solver's idea of the object, which knows no size.</summary>
    public Matrix3x2 FromWorld { get; private set; }

    /// <summary>How fast it goes into the coming step.</summary>
    public Vector2 Speed { get; private set; }

    /// <summary>Whether its weight must be spread anew.</summary>
    public bool IsReshaped { get; set; } = true;

    private bool IsDynamic => Solid.BodyType == Kind.Dynamic;

    public static Point ToPoint(Vector2 vector) => new(vector.X, vector.Y);

    public static Vector2 ToVector(Point point) => new(point.X, point.Y);

    /// <summary>Finds out where the object is seen.</summary>
    public void Look()
    {
        Matrix3x2 place = Thing.Transform.Flat;
        (seen, turn) = (place.Translation, MathF.Atan2(-place.M21, place.M22));
        FromWorld = Matrix3x2.CreateTranslation(-seen) * Matrix3x2.CreateRotation(-turn);
    }

    /// <summary>Takes over what code, clips and parents have done since the last step.</summary>
    public void Follow(float time)
    {
        TakeSettings();
        isLed = false;
        if (IsReshaped && IsDynamic)
        {
            Weigh(body!.Mass);
        }

        if (body is { Type: BodyType.Static } or { Freeze: BodyFreeze.Everything })
        {
            (body.Velocity, body.Turning) = (default, 0);
        }

        Vector2 way = seen - ToVector(Solid.Position);
        float swing = MathF.IEEERemainder(turn - Solid.Rotation, MathF.Tau);
        bool isMoved = way.Length() > Hull.Still || MathF.Abs(swing) > Hull.Still;
        if (isMoved)
        {
            Wake();
            Solid.BodyType = IsDynamic ? Kind.Dynamic : Kind.Kinematic;
        }

        if (isMoved && (IsDynamic || way.Length() > LongestPush || MathF.Abs(swing) > LongestPush))
        {
            Solid.SetTransform(ToPoint(seen), turn);
            isMoved = false;
        }

        Speed = (body?.Goal is { } goal ? (goal - seen) / time : body?.Velocity ?? default) + (isMoved ? way / time : default);
        float spin = (body?.Turning ?? 0) + (isMoved ? swing / time : 0);
        (Solid.IgnoreCCD, Solid.IsBullet) = (!IsDynamic, IsDynamic && Speed.Length() > Fast);
        if (ToVector(Solid.LinearVelocity) != Speed)
        {
            Solid.LinearVelocity = ToPoint(Speed);
        }

        if (Solid.AngularVelocity != spin)
        {
            Solid.AngularVelocity = spin;
        }

        if (IsDynamic && (Solid.Awake || body!.Force != default))
        {
            float weight = body!.Goal is null ? Gravity * body.Gravity * body.Mass : 0;
            Solid.ApplyForce(ToPoint(body.Force + new Vector2(0, weight)), Solid.WorldCenter);

            // large heaps would creep for ever
            bool isCreeping = Solid.ContactList is not null && Speed.Length() < Creeping && MathF.Abs(spin) < Creeping;
            Solid.LinearDamping = body.Damping + (isCreeping ? 3 : 0);
            Solid.AngularDamping = body.Damping + (isCreeping ? 3 : 0.05f);
        }
    }

    /// <summary>Puts the object where the solver has brought it, after the body that carries it.</summary>
    public void Lead()
    {
        if (isLed)
        {
            return;
        }

        isLed = true;
        if (Thing.Parent is { } parent)
        {
            Body.Of(parent)?.Twin?.Lead();
        }

        (Vector2 start, float startTurn) = (seen, turn);
        Look();
        if (IsDynamic)
        {
            (start, startTurn) = (seen, turn);
            (body!.Velocity, body.Turning) = (ToVector(Solid.LinearVelocity), Solid.AngularVelocity);
        }

        Vector2 way = ToVector(Solid.Position) - start;
        float swing = MathF.IEEERemainder(Solid.Rotation - startTurn, MathF.Tau);
        if (way.Length() > Hull.Tiny / 10)
        {
            Thing.Transform.Position += new Vector3(way, 0);
        }

        if (MathF.Abs(swing) > Hull.Tiny / 10)
        {
            Turn(swing * 180 / MathF.PI);
        }
    }

    /// <summary>Wakes it and all that touch it or hang on it: who sleeps does not notice that his support has gone.</summary>
    public void Wake()
    {
        Solid.Awake = true;
        for (ContactEdge contact = Solid.ContactList; contact is not null; contact = contact.Next)
        {
            contact.Other.Awake = true;
        }

        for (JointEdge joint = Solid.JointList; joint is not null; joint = joint.Next)
        {
            joint.Other?.Awake = true; // a target joint has no other body
        }
    }

    /// <summary>Turns an object as it is seen, also if it or its parent faces the other way.</summary>
    private void Turn(float degrees)
    {
        Vector3 angles = Thing.Transform.LocalAngles;
        float facing = MathF.Cos(angles.X * MathF.PI / 180) * MathF.Cos(angles.Y * MathF.PI / 180)
            * (Thing.Parent?.Transform.Flat.GetDeterminant() ?? 1);
        Thing.Transform.LocalAngles = angles with { Z = angles.Z + (facing < 0 ? -degrees : degrees) };
    }

    private void TakeSettings()
    {
        if (body is null || settings == (body.Type, body.Freeze, body.Gravity, body.Mass))
        {
            return;
        }

        settings = (body.Type, body.Freeze, body.Gravity, body.Mass);
        Solid.BodyType = body.Type == BodyType.Static ? Kind.Static
            : body is { Type: BodyType.Dynamic, Freeze: not BodyFreeze.Everything } ? Kind.Dynamic : Kind.Kinematic;
        Solid.FixedRotation = body.Freeze == BodyFreeze.Turning;
        IsReshaped = true;
        Wake();
    }

    /// <summary>Spreads the mass evenly over all parts. A body without a shape turns like a small disc.</summary>
    private void Weigh(float mass)
    {
        IsReshaped = false;
        foreach (Fixture part in Solid.FixtureList)
        {
            part.Shape.Density = 1;
        }

        Solid.ResetMassData();
        if (Solid.FixtureList.Count == 0)
        {
            (Solid.Mass, Solid.Inertia) = (mass, mass / 8);
            return;
        }

        float density = mass / Solid.Mass;
        foreach (Fixture part in Solid.FixtureList)
        {
            part.Shape.Density = density;
        }

        Solid.ResetMassData();
    }
}
