using System.Numerics;

namespace Sulvaret.Engine.Graphics;

/// <summary>A point that goes with a bone, by its place in the unposed body.</summary>
public readonly record struct BonePoint(int Bone, Vector3 Place);
