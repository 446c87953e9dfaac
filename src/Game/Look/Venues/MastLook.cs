/*
 * Holds one mast's placement and height, compared by value.
 */
namespace Sulvaret.Game;

internal readonly record struct MastLook(float Heading, float Offset, float Height);
