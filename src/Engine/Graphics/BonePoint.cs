using System.Numerics;

namespace Sulvaret.Engine.Graphics;

/// <summary>A point attached to a bone, given by its position in the rest pose.</summary>
public readonly record struct BonePoint(int Bone, Vector3 Place);
