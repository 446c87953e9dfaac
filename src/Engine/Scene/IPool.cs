namespace Sulvaret.Engine.Scene;

public interface IPool<T>
{
    void ReturnAllItemsToPool();

    void ReturnItemToPool(T item);

    T GetItemFromPool();
}
