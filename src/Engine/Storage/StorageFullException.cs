/*
 * Reports a full disk as a kind of IOException, so handlers for that type, such as the one in
 * Preferences.Flush, catch it too.
 */
namespace Sulvaret.Engine.Storage;

public sealed class StorageFullException(string message, Exception? cause = null) : IOException(message, cause);
