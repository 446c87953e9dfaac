namespace Sulvaret.Engine.Services;

public enum DependencyStatus
{
    Unavailable,
    Available,
}
