namespace Tamsel;

/// <summary>One link of a chain: its body, and the hinge by which it hangs, if it has one.</summary>
public sealed record RopeNode(Body rb, HingeJoint? joint)
{
    public Vector3 Position => rb.Transform.Position;

    /// <summary>The links on and below an object, in falling order of a coordinate of their places.</summary>
    public static List<RopeNode> Below(SceneObject chain, Func<Vector3, float> coordinate) =>
        [.. chain.GetAllBelow<Body>().OrderByDescending(body => coordinate(body.Transform.Position)).Select(body => new RopeNode(body, body.Get<HingeJoint>()))];
}
